import 'react-native-get-random-values';

export { randomText } from './randomText';
export { randomUuid } from './randomUuid';
