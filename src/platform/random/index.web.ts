export { randomText } from './randomText';
export { randomUuid } from './randomUuid';
