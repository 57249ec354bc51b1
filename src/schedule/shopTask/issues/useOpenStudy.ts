/*
 * Asks the service to begin a study and opens the address from its answer in the web view. Each
 * step after the wait depends on the one before: the press must still be the newest, then the
 * caller is told, then the screen must be in sight, and then there must be an address.
 */
import { useNavigation } from '@react-navigation/native';
import { useRefreshIssues } from '@/schedule/rectification/useRefreshIssues';
import { studyTodayListKey, useQueryuserStudy } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { useInSight } from '@/ui/components/tabs/Sight';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useClient } from '@/ui/hooks/useClient';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunNewest } from '@/ui/hooks/useRunNewest';

/** Leads to the page of the study that was pressed last. Back from it, what shows studies is loaded again. */
export function useOpenStudy(isGrayUser: boolean) {
  const navigation = useNavigation();
  const isInSight = useInSight();
  const { running: opening, run } = useRunNewest<ServiceId>();
  const { mutateAsync: begin } = useQueryuserStudy();
  const { invalidateQueries } = useClient();
  const refreshIssues = useRefreshIssues();

  /** `onBegun` is called when the service has answered. */
  const openStudy = usePersistFn((id: ServiceId, onBegun?: () => void) =>
    run(id, async (isNewest) => {
      const { data: customUrl } = await begin({ id, isGrayUser });
      if (!isNewest()) return;
      onBegun?.();
      // `onBegun` has run by now, so a caller hears of the answer even if the user has gone
      // elsewhere; just the toast and the page are held back.
      if (!isInSight()) return;
      if (!customUrl) return showToast({ title: '暂无数据', icon: 'none' });
      navigation.navigate('WebView', { customUrl });
      // The listener removes itself at its first call, so one visit to the page causes one reload.
      const unsubscribe = navigation.addListener('focus', () => {
        unsubscribe();
        invalidateQueries([studyTodayListKey]);
        refreshIssues();
      });
    }),
  );
  return { opening, openStudy };
}
