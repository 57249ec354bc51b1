import type { FieldErrors, FieldValues, UseFormReturn } from 'react-hook-form';
import { unsentFiles } from '@/components/formFields/unsentFiles';
import type { UploadItem, UploadList } from '@/components/Uploader/types';
import { Toast } from '@/ui/components/toast/Toast';
import { useUploadFiles } from './useUploadFiles';

const megabyte = 1024 * 1024;

/** Whether a file may join a form; the user is told when it is too large. */
export const checkFileSize = ({ size = 0 }: Pick<UploadItem, 'size'>, limit = 100) => {
  if (size <= limit * megabyte) return true;
  Toast.fail(`附件大小不能超过 ${limit} M`);
  return false;
};

/** Tells the user what the first failing field lacks. */
const tellFirstError = (errors: FieldErrors) => {
  const first = Object.values(errors).find((error) => error?.message);
  Toast.warn(String(first?.message ?? ''));
};

interface SubmittedForm<Values extends FieldValues>
  extends Pick<UseFormReturn<Values>, 'clearErrors' | 'handleSubmit'> {
  /** Asked when the values are taken: whether they hold all that the user has added. */
  isReady?: () => boolean;
}

/** Checks a form and hands its values on. The check begins anew: errors of an earlier one would be told first. */
export const submitForm = <Values extends FieldValues>(
  { clearErrors, handleSubmit, isReady = () => true }: SubmittedForm<Values>,
  send: (values: Values) => unknown,
) => {
  clearErrors();
  return handleSubmit((values) => isReady() && send(values), tellFirstError)();
};

/** Whether all files are stored; the user is told why not. A form would be sent without the others. */
export const isUploaded = (lists: readonly UploadList[]) => {
  const reason = unsentFiles(lists.flat());
  if (reason) Toast.warn(reason);
  return !reason;
};

/** What the forms of the repair app share: errors, uploads and the limit of files. */
export const useRepairFormHandlers = () => {
  const { mutateAsync: upload } = useUploadFiles();
  return {
    handleError: tellFirstError,
    handleUploadFile: async ({ file }: { file: { uri: string; name: string; type: string } }) => {
      const { uri, name, type } = file;
      return { filename: name, fileUrl: await upload({ uri, name, type }) };
    },
    handleBeforeUpload: checkFileSize,
  };
};
