import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { userPrivilegesQuery, userRolesQuery } from '../login/userApi';
import { queryClient } from '../queryClient';
import { useAuth } from '../stores/useAuth';
import { untilDone } from '../untilDone';
import { applyRefresh, useReplies } from './serviceReplies';

/** A refresh that is under way serves for it. */
const loadRights = async () => {
  const userId = useAuth.getState().user?.shUserId;
  const [roles, privileges] = await Promise.all([
    queryClient.fetchQuery(userRolesQuery),
    queryClient.fetchQuery(userPrivilegesQuery({ clientType: 3, roleIdList: [], userId })),
  ]);
  applyRefresh({ roles, privileges });
};

/** Waits for the rights of a role that was taken before they were known: without them its screens do not exist. */
export const awaitRights = async () => {
  if (useReplies.getState().lacksCodes)
    await untilDone(() => withLoading('加载中', loadRights), '权限没有加载，是否重试？');
};
