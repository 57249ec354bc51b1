import { cancelError } from '../cancelError';
import { chooseFiles } from '../files/chooseFiles';
import type { DocumentPicker } from './types';

export const documentPicker: DocumentPicker = {
  pick: async ({ multiple }) => {
    const chosen = await chooseFiles({ multiple });
    if (!chosen.length) throw cancelError('DOCUMENT_PICKER_CANCELED');
    return chosen.map(({ uri, name, type }) => ({ uri, name, type: type || 'application/octet-stream' }));
  },
};
