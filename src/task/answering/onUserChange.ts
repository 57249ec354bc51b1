import { useAuth } from '@/shell/stores/useAuth';

/** Why work of a former user is not gone on with. */
export const loginEnded = () => new Error('登录已结束');

/** Calls `forget` at the end of each login, and when another user logs in. */
export const onUserChange = (forget: () => void) =>
  useAuth.subscribe(({ user }, { user: before }) => {
    if (user?.shUserId !== before?.shUserId) forget();
  });
