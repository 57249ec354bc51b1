import { Dimensions } from 'react-native';

const windowWidth = Dimensions.get('window').width;
let designWidth = 375;

/** Sets how wide the drawings are by which the layout was made. */
export const setDesignWidth = (width: number) => {
  designWidth = width;
};

/** A length of the drawings as it is on this phone. */
export const adaptive = (value = 0) => Math.round((value * windowWidth) / designWidth);

export const adaptivePx = (value?: number) => `${adaptive(value)}px`;
