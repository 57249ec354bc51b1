import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { replaceEqualDeep } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { useRecognizeResult } from '@/task/expiry/useRecognizeResult';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useQueryTaskDetail } from '../../taskApi/selfTasks';
import type { ServiceId } from '../types';
import { useSelfStore } from '../useSelfStore';

/** The screen whose task the store holds: a notification may open a task above another one. */
let shownBy: object | undefined;

const forgetScans = () => {
  const { setProductMap, setExternalProductMap } = useRecognizeResult.getState();
  setProductMap({});
  setExternalProductMap({});
};

/** Loads a task and keeps it in `useSelfStore` for as long as its screen is open. */
export const useOpenTask = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const navigation = useNavigation();
  const me = useRef({}).current;
  const { data, dataUpdatedAt, isFetchedAfterMount, error, errorUpdateCount, fetchStatus, refetch } =
    useQueryTaskDetail({ params: { taskId: id, filterSubmitted: !!workSheetId } });
  const isShown = useCallback(() => shownBy === me, [me]);

  const show = usePersistFn(() => {
    if (!data?.id || !isFetchedAfterMount || !(isShown() || navigation.isFocused())) return;
    shownBy = me;
    const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
    // What has not changed stays the same object, so that it need not be drawn again.
    setSelfTaskDetail(replaceEqualDeep(selfTaskDetail, data));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer of the service counts, also an equal one.
  useLayoutEffect(show, [show, dataUpdatedAt]);

  useFocusEffect(
    useCallback(() => {
      if (!isShown()) refetch();
    }, [isShown, refetch]),
  );

  useLayoutEffect(() => {
    const unsubscribe = useSelfStore.subscribe((now, before) => {
      if (isShown() && now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) forgetScans();
    });
    return () => {
      unsubscribe();
      if (!isShown()) return;
      shownBy = undefined;
      useSelfStore.getState().resetSelfTaskDetail();
      useRecognizeResult.getState().clear();
    };
  }, [isShown]);

  return {
    isShown,
    reload: refetch,
    /** Why there is nothing to show; undefined while the task is loaded for the first time. */
    failure:
      fetchStatus === 'paused'
        ? '无网络连接'
        : (error?.message ?? (data === null || errorUpdateCount ? '任务加载失败' : undefined)),
    isLoading: fetchStatus === 'fetching',
  };
};
