/*
 * Picks documents through the browser's file input. An empty choice counts as a cancellation, and
 * a file without a type gets the generic binary one.
 */
import { cancelError } from '../cancelError';
import { chooseFiles } from '../files/chooseFiles';
import type { DocumentPicker } from './types';

export const documentPicker: DocumentPicker = {
  pick: async ({ multiple, types }) => {
    const chosen = await chooseFiles({ multiple, accept: types?.join() });
    if (!chosen.length) throw cancelError('DOCUMENT_PICKER_CANCELED');
    return chosen.map((file) => ({ ...file, type: file.type || 'application/octet-stream' }));
  },
};
