import type { UploadList } from '@/components/Uploader/types';

/** The ids of the files that a form can send. */
export const storedIds = (files?: UploadList) =>
  (files ?? []).flatMap((file) => {
    const id = file?.status === 'done' ? file.origin?.fileId : undefined;
    return id ?? [];
  });

/** The files as another form goes on with them: a press on its tile sends again what was on its way. */
export const interrupted = (files?: UploadList) =>
  files?.map((file) => (file?.status === 'loading' ? { ...file, status: 'error' as const } : file));

/** Why the files of a form cannot be sent yet; nothing when all of them are stored. */
export const unsentFiles = (files?: UploadList) => {
  // A deleted one may leave its place empty.
  const unsent = (files ?? []).filter((file) => file && file.status !== 'done');
  if (!unsent.length) return undefined;
  return unsent.some((file) => file?.status === 'error')
    ? '有文件上传失败，请重试或删除'
    : '文件上传中，请稍候';
};
