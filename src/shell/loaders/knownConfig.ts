import { shownScreen } from '@/ui/components/overlay/showOverlay';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { queryClient } from '../queryClient';
import type { UserInfo } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { useGray } from '../stores/useGray';
import { useSystemConfigStore } from '../stores/useSystemConfigStore';
import { type SystemConfigEntry, systemConfigQuery } from './queries';

/** Puts the system configuration, and what it says of the user, where screens find it. */
export const keepConfig = (entries: SystemConfigEntry[], userId: UserInfo['shUserId']) => {
  const config = Object.fromEntries(entries.map(({ key, value }) => [key, value]));
  useGray.getState().setIsGrayUser(Boolean(userId && config.GRAY_USER?.includes(String(userId))));
  useSystemConfigStore.getState().updateConfig(config);
};

/**
 * What the configuration's store holds, for a press that depends on it or on `isGrayUser`: until the service has
 * answered after a start, the user waits. Fails when it does not answer, which the user has been told.
 */
export const knownConfig = async () => {
  if (!useSystemConfigStore.getState().config) {
    const load = () => queryClient.fetchQuery(systemConfigQuery);
    const entries = await withLoading('加载中', load, { screen: shownScreen() });
    keepConfig(entries ?? [], useAuth.getState().user?.shUserId);
  }
  return useSystemConfigStore.getState();
};
