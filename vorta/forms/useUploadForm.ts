import { useRef } from 'react';
import { type FieldValues, type UseFormProps, useForm } from 'react-hook-form';
import { unsentFiles } from '@/components/formFields/unsentFiles';
import type { UploadList } from '@/components/Uploader/types';
import { warn } from './warnings';

/** A form with files, whose values hold only those that are stored: it is not sent without the others. */
export const useUploadForm = <Values extends FieldValues>(options?: UseFormProps<Values>) => {
  const form = useForm<Values>(options);
  const uploads = useRef(new Map<string, UploadList>());
  return {
    ...form,
    /** Takes all files of a field, with those on their way. */
    noteUploads: (name: string, list: UploadList) => void uploads.current.set(name, list),
    isReady: () => {
      const reason = unsentFiles([...uploads.current.values()].flat());
      if (reason) warn(reason);
      return !reason;
    },
  };
};

export type UploadForm<Values extends FieldValues> = ReturnType<typeof useUploadForm<Values>>;
