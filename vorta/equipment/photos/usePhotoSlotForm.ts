import type { UploadItem } from '@/components/Uploader/types';
import { checkFileSize, useRepairFormHandlers } from '../../forms/useRepairFormHandlers';
import { useUploadForm } from '../../forms/useUploadForm';
import type { MaterialPic } from '../types';
import type { SlotValues } from './slots';

/** The photos of an asset as a form; each is stored as soon as it is taken. */
export const usePhotoSlotForm = () => {
  const form = useUploadForm<SlotValues>();
  const { handleUploadFile } = useRepairFormHandlers();
  return {
    ...form,
    /** Gives a place its stored photo, whatever was changed in it. */
    begin: (name: string, photo?: MaterialPic) => {
      form.noteUploads(name, []);
      form.setValue(name, photo);
    },
    uploadImage: handleUploadFile,
    handleBeforeUpload: (file: UploadItem) => checkFileSize(file, 50),
  };
};

export type PhotoSlotForm = ReturnType<typeof usePhotoSlotForm>;
