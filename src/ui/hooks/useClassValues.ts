import { omit } from 'es-toolkit/object/omit';
import { useResolveClassNames } from 'uniwind';

/** What style classes say about a vector drawing, as the properties that the drawing takes. */
export interface ClassValues {
  color?: string;
  fill?: string;
  stroke?: string;
  strokeWidth?: number | string;
  width?: number | string;
  height?: number | string;
}

const names = ['color', 'fill', 'stroke', 'strokeWidth', 'width', 'height'] as const;

/** Lengths come as numbers from a phone, as "12px" from a browser. */
const plainValue = (value: unknown) => {
  const pixels = typeof value === 'string' ? /^([\d.]+)(px)?$/.exec(value) : null;
  return pixels ? Number(pixels[1]) : value;
};

export const toClassValues = (style: object): ClassValues => {
  const given = new Map(Object.entries(style));
  return Object.fromEntries(
    names.filter((name) => given.has(name)).map((name) => [name, plainValue(given.get(name))]),
  );
};

/**
 * Vector elements take colours and sizes as properties, not as styles: this reads them out of class text
 * such as "size-3 fill-white stroke-2". Only what the classes set is present.
 */
export const useClassValues = (className = '') => toClassValues(useResolveClassNames(className));

/** The same for an element that also takes a style: margins, turns and the like go there. */
export const useDrawingProps = (className: string) => {
  const style = useResolveClassNames(className);
  return { ...toClassValues(style), style: omit(style, ['color', 'width', 'height']) };
};
