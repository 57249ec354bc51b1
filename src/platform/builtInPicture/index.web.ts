/*
 * Takes the address from the picture's own `uri`; a number, a list or a missing `uri` gives an
 * empty text.
 */
import type { ImageSourcePropType } from 'react-native';

export const addressOfPicture = (picture: ImageSourcePropType) =>
  typeof picture === 'object' && 'uri' in picture ? (picture.uri ?? '') : '';
