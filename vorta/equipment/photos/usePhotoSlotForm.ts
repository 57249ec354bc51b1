import type { UploadItem } from '@/components/Uploader/types';
import { checkFileSize, useRepairFormHandlers } from '../../forms/useRepairFormHandlers';
import { useUploadForm } from '../../forms/useUploadForm';
import type { SlotValues } from './slots';

/** The photos of an asset as a form; each is stored as soon as it is taken. */
export const usePhotoSlotForm = () => {
  const form = useUploadForm<SlotValues>();
  const { handleUploadFile } = useRepairFormHandlers();
  return {
    ...form,
    uploadImage: handleUploadFile,
    handleBeforeUpload: (file: UploadItem) => checkFileSize(file, 50),
  };
};

export type PhotoSlotForm = ReturnType<typeof usePhotoSlotForm>;
