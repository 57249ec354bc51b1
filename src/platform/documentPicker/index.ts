import * as ExpoDocumentPicker from 'expo-document-picker';
import { cancelError } from '../cancelError';
import { phone } from '../phone';
import type { DocumentPicker } from './types';

export const documentPicker: DocumentPicker = {
  pick: async ({ multiple, types }) => {
    const { assets } = await ExpoDocumentPicker.getDocumentAsync({
      multiple,
      type: types,
      // iOS takes the original back at once; on Android the app makes the only copy.
      copyToCacheDirectory: phone.os === 'ios',
    });
    if (!assets) throw cancelError('DOCUMENT_PICKER_CANCELED');
    return assets.map(({ uri, name, mimeType, size }) => ({
      uri,
      name,
      type: mimeType ?? 'application/octet-stream',
      size,
    }));
  },
};
