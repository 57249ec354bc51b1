import type { UploadItem } from '@/components/Uploader/types';
import { Toast } from '@/ui/components/toast/Toast';
import { tellFirstError } from './useSubmit';
import { useUploadFiles } from './useUploadFiles';

const megabyte = 1024 * 1024;

/** Whether a file may join a form; the user is told when it is too large. */
export const checkFileSize = ({ size = 0 }: Pick<UploadItem, 'size'>, limit = 100) => {
  if (size <= limit * megabyte) return true;
  Toast.fail(`附件大小不能超过 ${limit} M`);
  return false;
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
