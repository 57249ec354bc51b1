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

/**
 * Waits for the rights of a role that was taken before they were known: without them its screens do not exist. A user
 * who gives up is left in the role whose rights are there.
 */
export const awaitRights = async () => {
  const { codesOf } = useReplies.getState();
  if (!codesOf) return;
  try {
    await untilDone(() => withLoading('加载中', loadRights), '权限没有加载，是否重试？');
  } catch (error) {
    // A refresh may have brought them meanwhile, or the login has ended.
    if (useReplies.getState().codesOf === codesOf) {
      useAuth.getState().setCurrentRole(codesOf);
      useReplies.setState({ isChosenRole: undefined, codesOf: undefined });
    }
    throw error;
  }
};
