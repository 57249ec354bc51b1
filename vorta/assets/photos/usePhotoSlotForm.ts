/*
 * Joins a form with a record of the uploads behind its fields. Fields report their upload list by
 * name through `noteUploads`, and `isReady` judges the latest list of each name before a save.
 */
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import type { UploadItem, UploadList } from '@/components/Uploader/types';
import { checkFileSize, isUploaded, useRepairFormHandlers } from '../../forms/useRepairFormHandlers';
import type { SlotValues } from './slots';

/** The photos of an asset as a form; each is stored as soon as it is taken. */
export const usePhotoSlotForm = () => {
  const { control, handleSubmit, clearErrors, reset } = useForm<SlotValues>();
  const { handleUploadFile } = useRepairFormHandlers();
  // A ref, so noting an upload does not draw the screen again.
  const uploads = useRef(new Map<string, UploadList>());
  return {
    control,
    handleSubmit,
    clearErrors,
    uploadImage: handleUploadFile,
    handleBeforeUpload: (file: UploadItem) => checkFileSize(file, 50),
    reset: (values: SlotValues) => {
      // Otherwise `isReady` would go on judging uploads of photos that were discarded.
      uploads.current.clear();
      reset(values);
    },
    noteUploads: (name: string, list: UploadList) => void uploads.current.set(name, list),
    isReady: () => isUploaded([...uploads.current.values()]),
  };
};

export type PhotoSlotForm = ReturnType<typeof usePhotoSlotForm>;
