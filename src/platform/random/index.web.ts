export { randomText } from './randomText';
