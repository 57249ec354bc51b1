import { stepError } from '@/http/stepError';
import { useUnBindDevice } from '@/shell/push/deviceApi';
import { logOut } from '@/shell/resetLogin';
import { usePushStore } from '@/shell/stores/usePushStore';

/**
 * Ends the login by the user's own wish, after which no notification of theirs comes to this phone. While that cannot
 * be had they stay logged in, and the error begins with `failure`.
 */
export const useLogout = () => {
  const { mutateAsync: unbind } = useUnBindDevice();
  return async (failure = '退出登录失败：') => {
    await unbind(usePushStore.getState().param).catch((error) => {
      throw stepError(failure, error);
    });
    logOut();
  };
};
