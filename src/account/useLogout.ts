import { stepError } from '@/http/stepError';
import { useUnBindDevice } from '@/shell/push/deviceApi';
import { resetLogin } from '@/shell/resetLogin';
import { usePushStore } from '@/shell/stores/usePushStore';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** Ends the login by the user's own wish, after which no notification of theirs comes to this phone. */
export const useLogout = () => {
  const { mutateAsync: unbind } = useUnBindDevice();
  return () =>
    withLoading('正在退出', async () => {
      const { param } = usePushStore.getState();
      if (param.deviceUniqueNum)
        await unbind(param).catch((error) => {
          throw stepError('退出登录失败：', error);
        });
      resetLogin();
    });
};
