import { useLayoutEffect, useRef } from 'react';
import { useTaskOnScreen } from '@/task/answering/useTaskOnScreen';
import { submitKey, taskDetailKeyOf, useQueryTaskDetail } from '@/task/taskApi/selfTasks';
import type { SelfTaskDetail, ServiceId } from '@/task/types';
import { productRecords } from '../expiry/productTimes';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useReorganize } from '../expiry/useReorganize';
import { selfAnswers } from '../selfAnswers';
import { isTaskShown, shownTask, useSelfStore } from '../useSelfStore';
import { isEditable } from './executionRules';

/** What the scans have found is measured by the worksheets; the closing time stays as it is. */
const forgetScans = () => {
  const { setProductMap, setExternalProductMap } = useRecognizeResult.getState();
  setProductMap({});
  setExternalProductMap({});
};

const forgetClosed = (task: SelfTaskDetail) => {
  const closed = (task.worksheets ?? []).filter((_, index) => !isEditable(task, index));
  const items = closed.flatMap(
    ({ categories }) => categories?.flatMap((category) => category.items ?? []) ?? [],
  );
  return selfAnswers.forget(items.map(({ taskWorksheetItemId }) => taskWorksheetItemId));
};

/** Loads a task, and keeps it in `useSelfStore` for as long as the task on top is this screen's. */
export const useOpenSelfTask = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const params = { taskId: id, filterSubmitted: !!workSheetId };
  const { data, error, errorUpdateCount, isFetching, isFetchedAfterMount, refetch } = useQueryTaskDetail({
    params,
  });

  useLayoutEffect(() => {
    const { clear, setTaskSheetUnionId } = useRecognizeResult.getState();
    clear();
    setTaskSheetUnionId(`${id}$${workSheetId ?? shownTask().worksheets?.[0]?.worksheetId ?? ''}`);
    return () => {
      if (isTaskShown(id)) clear();
    };
  }, [id, workSheetId]);

  const { isShown } = useTaskOnScreen({
    store: useSelfStore,
    queryKey: taskDetailKeyOf(params),
    read: (selfTaskDetail: SelfTaskDetail) => ({ selfTaskDetail }),
    forgetClosed,
    closedText: '检查表已关闭',
    answers: [selfAnswers, productRecords],
    submits: submitKey(id, ''),
  });

  const leftAt = useRef(0);
  useLayoutEffect(
    () =>
      useSelfStore.subscribe((now, before) => {
        const { worksheetIndex, setWorksheetIndex } = useRecognizeResult.getState();
        if (!isShown(now)) {
          if (isShown(before)) leftAt.current = worksheetIndex;
          return;
        }
        if (!isShown(before)) {
          setWorksheetIndex(leftAt.current);
          // A scan for the task before may still be on its way.
          useReorganize.getState().clear();
        }
        if (now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) forgetScans();
      }),
    [isShown],
  );

  // A screen below that shows the same task may have failed to load it before.
  const hasFailed = isFetchedAfterMount && (data === null || !!errorUpdateCount);
  return {
    isShown,
    /** The store may still hold the task of the screen below. */
    isLoaded: useSelfStore(isShown),
    isLoading: isFetching,
    /** Why there is no task to show; undefined while it is loaded for the first time. */
    failure: hasFailed ? (error?.message ?? '任务加载失败') : undefined,
    reload: refetch,
  };
};
