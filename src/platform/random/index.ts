import 'react-native-get-random-values';

export { randomText } from './randomText';
