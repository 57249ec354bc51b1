import { createMMKV } from 'react-native-mmkv';
import { createMediaDatabase } from './createMediaDatabase';

/** In a store of its own: a logout empties the default one. */
export const mediaDatabase = createMediaDatabase(createMMKV({ id: 'media-library' }));
