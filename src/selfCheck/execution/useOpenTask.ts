import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useState } from 'react';
import { useQueryTaskDetail } from '@/task/taskApi/selfTasks';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useReorganize } from '../expiry/useReorganize';
import type { SelfTaskDetail, ServiceId } from '../types';
import { isTaskShown, shownTask, useSelfStore } from '../useSelfStore';

/** The screen whose task the store holds: a notification may open a task above another one. */
let shownBy: object | undefined;

/** What the scans have found is measured by the worksheets; the closing time stays as it is. */
const forgetScans = () => {
  const { setProductMap, setExternalProductMap } = useRecognizeResult.getState();
  setProductMap({});
  setExternalProductMap({});
};

/** Loads a task and keeps it in `useSelfStore` for as long as its screen is open. */
export const useOpenTask = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const [me] = useState({});
  const isShown = useCallback(() => shownBy === me, [me]);
  const { data, error, errorUpdateCount, fetchStatus, refetch } = useQueryTaskDetail({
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
      shownBy = me;
      const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
      // What has not changed stays the same object, so that it need not be drawn again.
      setSelfTaskDetail(replaceEqualDeep(selfTaskDetail, task));
    };
    // Taken over at once: with the next drawing, an answer saved in between would be lost.
    const stopListening = client.getQueryCache().subscribe((event) => {
      const [name, taskId] = event.query.queryKey;
      const hasLoaded = event.type === 'updated' && event.action.type === 'success';
      if (hasLoaded && name === 'updateQueryTaskDetail' && taskId === id) show(event.query.state.data);
    });
    const stopWatching = useSelfStore.subscribe((now, before) => {
      if (isShown() && now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) forgetScans();
    });
    return () => {
      stopListening();
      stopWatching();
      if (!isShown()) return;
      shownBy = undefined;
      useSelfStore.getState().resetSelfTaskDetail();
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

  const isOffline = fetchStatus === 'paused';
  const hasFailed = data === null || !!errorUpdateCount;
  return {
    isShown,
    /** The store may still hold the task of the screen below. */
    isLoaded: useSelfStore(() => isTaskShown(id)),
    isLoading: fetchStatus === 'fetching',
    /** Why there is no task to show; undefined while it is loaded for the first time. */
    failure: isOffline
      ? '无网络连接，连上后自动加载'
      : (error?.message ?? (hasFailed ? '任务加载失败' : undefined)),
    reload: isOffline ? undefined : refetch,
  };
};
