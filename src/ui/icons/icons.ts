/** Every icon that screens place as an element. Some names are common words: import them as `icons.Image`. */
export * from './arrows';
export * from './editing';
export * from './map';
export * from './player';
export * from './signs';
export { Talking } from './Talking';
