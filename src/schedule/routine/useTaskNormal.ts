import { useCallback } from 'react';
import { getResolvedPath } from '@/components/Uploader/files/uploadCache';
import { ServerError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { documentPicker } from '@/platform/documentPicker';
import { useUpload } from '@/shell/media/useUpload';
import {
  type ProgressFile,
  type RoutineTaskAnswer,
  useProcessNormalTask,
  useReceiveNormalTask,
} from '@/task/taskApi/routineTasks';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { RoutineSheetProps } from './sheet';

const maxFileSize = 20 * 1024 * 1024;

interface ProgressReport {
  taskUserId: ServiceId;
  /** 0 to 100. */
  progress: number;
  remark: string;
  fileList?: ProgressFile[];
  onConfirm?: () => void;
}

/**
 * For a sheet's request that fails: without a reply only the list can tell whether the service has taken the change.
 * Ends with that load, so that nothing is pressed meanwhile that the change has ended.
 */
export const followFailure =
  ({ onUpdate, onFailure }: Pick<RoutineSheetProps, 'onUpdate' | 'onFailure'>) =>
  async (error: unknown) => {
    if (error instanceof ServerError) onFailure?.();
    else await onUpdate?.();
    throw error;
  };

/** What users do with routine tasks. */
export const useTaskNormal = () => {
  const { uploadFile } = useUpload(true, true);
  const { mutateAsync: receiveTask } = useReceiveNormalTask();
  const { mutateAsync: processTask } = useProcessNormalTask();
  const { updateQueryTaskList } = useTaskRefresh();

  /** Lets the user add a PDF or a picture; answers nothing when none was chosen or stored. */
  const selectProgressFile = async (): Promise<ProgressFile | undefined> => {
    try {
      const [file] = await documentPicker.pick({ multiple: false, types: ['application/pdf', 'image/*'] });
      if (!file) return undefined;
      if (file.size && file.size > maxFileSize) {
        showToast({ title: '选择文件大于20M', icon: 'none' });
        return undefined;
      }
      const { uri } = await getResolvedPath(file).catch((error) => {
        showToast({ title: '上传失败', icon: 'error' });
        throw error;
      });
      const [stored] = (await uploadFile([{ uri, fileName: file.name, contentType: file.type }])) ?? [];
      return stored && { bucketName: stored.bucket, objectName: stored.key, fileName: file.name };
    } catch {
      // The user turned away, or has heard of the failure.
      return undefined;
    }
  };

  const handleUpdateTaskProgress = async ({
    taskUserId,
    progress,
    remark,
    fileList = [],
    onConfirm,
  }: ProgressReport) => {
    await processTask({
      taskUserId,
      scheduleId: null,
      fileEntityList: fileList,
      scheduleValue: progress,
      remark,
    });
    onConfirm?.();
  };

  /** Accepts or rejects a task; `action` is the verb that tells the user so. */
  const handleReceiveNormalTask = async ({ action, ...answer }: RoutineTaskAnswer & { action: string }) => {
    await receiveTask(answer);
    showToast({ title: `任务${action}操作成功`, icon: 'success' });
  };

  const updateQueryTaskCenterList = useCallback(
    () =>
      updateQueryTaskList().catch((error) => {
        throw stepError('刷新任务失败：', error);
      }),
    [updateQueryTaskList],
  );

  return {
    selectProgressFile,
    handleUpdateTaskProgress,
    handleReceiveNormalTask,
    updateQueryTaskCenterList,
  };
};
