import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useState } from 'react';
import { submitsLoaded } from '@/task/answering/submits';
import { submitKey, taskDetailKey, useQueryTaskDetail } from '@/task/taskApi/selfTasks';
import type { SelfTaskDetail, ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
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

/** Gives up what was not saved of worksheets that take no more answers, such as those a colleague has submitted. */
const forgetClosed = (task: SelfTaskDetail) => {
  const closed = (task.worksheets ?? []).filter((_, index) => !isEditable(task, index));
  const items = closed.flatMap(
    ({ categories }) => categories?.flatMap((category) => category.items ?? []) ?? [],
  );
  const lost = selfAnswers.forget(items.map(({ taskWorksheetItemId }) => taskWorksheetItemId));
  if (lost.length)
    showToast({ title: `检查表已关闭，${lost.length}个检查项没有保存`, icon: 'none', duration: 3000 });
};

/** Loads a task and keeps it in `useSelfStore` for as long as its screen is open. */
export const useOpenTask = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const [me] = useState({});
  const isShown = useCallback(() => useSelfStore.getState().owner === me, [me]);
  const { data, error, errorUpdateCount, isFetching, refetch } = useQueryTaskDetail({
    params: { taskId: id, filterSubmitted: !!workSheetId },
  });

  useLayoutEffect(() => {
    const { clear, setTaskSheetUnionId } = useRecognizeResult.getState();
    clear();
    setTaskSheetUnionId(`${id}$${workSheetId ?? shownTask().worksheets?.[0]?.worksheetId ?? ''}`);
  }, [id, workSheetId]);

  useLayoutEffect(() => {
    const show = (task?: SelfTaskDetail | null) => {
      if (!task?.id || !(isShown() || navigation.isFocused())) return;
      // A scan for the task before may still be on its way.
      if (!isTaskShown(id)) useReorganize.getState().clear();
      const { selfTaskDetail } = useSelfStore.getState();
      const since = task.loadedSince ?? 0;
      forgetClosed(task);
      // What has not changed stays the same object, so that it need not be drawn again.
      useSelfStore.setState({ owner: me, selfTaskDetail: replaceEqualDeep(selfTaskDetail, task) });
      selfAnswers.loaded(since);
      productRecords.loaded(since);
      submitsLoaded(submitKey(id, ''), since);
    };
    // Taken over at once, not with the next drawing: the answers given since are put over it here.
    const stopListening = client.getQueryCache().subscribe((event) => {
      const [name, taskId] = event.query.queryKey;
      const hasLoaded = event.type === 'updated' && event.action.type === 'success';
      if (hasLoaded && name === taskDetailKey && taskId === id) show(event.query.state.data);
    });
    const stopWatching = useSelfStore.subscribe((now, before) => {
      if (isShown() && now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) forgetScans();
    });
    return () => {
      stopListening();
      stopWatching();
      if (!isShown()) return;
      useSelfStore.setState({ owner: undefined, selfTaskDetail: {} });
      useRecognizeResult.getState().clear();
    };
  }, [client, id, isShown, me, navigation]);

  useFocusEffect(
    useCallback(() => {
      if (isShown()) return;
      // Another task may have left it elsewhere.
      useRecognizeResult.getState().setWorksheetIndex(0);
      refetch();
    }, [isShown, refetch]),
  );

  const hasFailed = data === null || !!errorUpdateCount;
  return {
    isShown,
    /** The store may still hold the task of the screen below. */
    isLoaded: useSelfStore(() => isTaskShown(id)),
    isLoading: isFetching,
    /** Why there is no task to show; undefined while it is loaded for the first time. */
    failure: error?.message ?? (hasFailed ? '任务加载失败' : undefined),
    reload: refetch,
  };
};
