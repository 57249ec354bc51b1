import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { randomText } from '@/platform/random';
import type { OssUploadItem, UploadedFile } from '@/shell/media/types';
import type { ScannedProduct } from '@/task/expiry/scannedProduct';
import { addTaskRelationImage } from '@/task/taskApi/gallery';
import { queryTaskItemRemarkHistoryReq, submitTask } from '@/task/taskApi/selfTasks';
import { createTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { SelfCheckItem, ServiceId } from '@/task/types';
import type { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { Toast } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { storeReorganize, storeReorganizeResult, takeScannedProducts } from './expiry/recognition';
import type { ReorganizeItem } from './expiry/useReorganize';
import { changeAnswerById } from './selfAnswers';

/** The user has heard of the failure from the HTTP client. */
const ignore = () => {};

/** The choices of an item that is judged: "Y" passes, "N" fails. */
export const initRadioSelectionGroup = (
  { normalButtonName, abnormalButtonName }: Pick<SelfCheckItem, 'normalButtonName' | 'abnormalButtonName'>,
  enabled: boolean,
) => [
  { id: randomText(10), label: normalButtonName, value: 'Y', disabled: !enabled },
  { id: randomText(10), label: abnormalButtonName, value: 'N', disabled: !enabled },
];

/** Adds stored photos to the task; answers those that are not photos of a screen. */
export const handleImageRelationTask = async (files: OssUploadItem[], taskId: ServiceId) => {
  const kept: UploadedFile[] = [];
  await Promise.all(
    files.map(async (file) => {
      const image = await addTaskRelationImage({ ...file, taskId, taskType: 'SELF' });
      if (!image) throw new Error('任务没有收到照片');
      if (image.screenPhoto) Toast({ type: 'fail', message: '图片疑似为翻拍，请重新拍摄' });
      else kept.push(image);
    }),
  );
  return kept;
};

const createActions = (client: QueryClient) => {
  const refreshes = createTaskRefresh(client);
  const { updateQueryTaskDetail, updateQueryTaskList, updateQueryDutyTaskList } = refreshes;

  /** Submits the task; the lists follow. Ends when the user has been told how it went. */
  const handleUpdateValidTaskData = (id: ServiceId) =>
    submitTask({ id })
      .then(() => {
        showToast({ title: '提交成功', icon: 'none' });
        Promise.all([updateQueryTaskList(), updateQueryDutyTaskList()]).catch(ignore);
      })
      .catch(ignore);

  /**
   * Takes what a scan has found on an expiry worksheet, by default the one on screen; the task is loaded again as
   * the dates are recorded.
   */
  const handleReorganizeImage = (
    products: ScannedProduct[],
    worksheetType: WorksheetType,
    scannedFor?: ReorganizeItem[],
  ) => {
    if (worksheetType === 'SELF') return false;
    const record = takeScannedProducts(products, scannedFor);
    if (!record) return true;
    let isRecorded = false;
    const recorded = record.catch(ignore).then(() => {
      isRecorded = true;
    });
    const refresh = () => updateQueryTaskDetail().catch(ignore);
    setTimeout(() => {
      if (!isRecorded) recorded.then(refresh);
      refresh();
    }, 300);
    return true;
  };

  return {
    ...refreshes,
    handleUpdateTaskItemData: changeAnswerById,
    handleUpdateValidTaskData,
    handleImageRelationTask,
    handleReorganizeImage,
    storeReorganize,
    storeReorganizeResult,
    initRadioSelectionGroup,
    queryTaskItemRemarkHistoryReq,
  };
};

/** What the screens of a self-check task do with it. */
export const useTaskDetail = () => {
  const client = useQueryClient();
  return useMemo(() => createActions(client), [client]);
};
