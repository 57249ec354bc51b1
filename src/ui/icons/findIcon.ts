import type { ComponentType } from 'react';
import type { SvgProps } from 'react-native-svg';

/** Drawings by file name, in the order in which a name is looked for. */
export type IconFiles = ReadonlyMap<string, ComponentType<SvgProps>>;

/** The first drawing whose file name contains the given name. */
export const findIcon = (files: IconFiles, name: string) =>
  [...files].find(([file]) => file.includes(name))?.[1];
