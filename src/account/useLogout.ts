import { useUnBindDevice } from '@/shell/push/deviceApi';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { usePrivilege } from '@/shell/stores/usePrivilege';
import { usePushStore } from '@/shell/stores/usePushStore';

/** Ends the login by the user's own wish, after which no notification of theirs comes to this phone. */
export const useLogout = () => {
  const { mutateAsync: unbind } = useUnBindDevice();
  return async () => {
    const { param } = usePushStore.getState();
    if (param.deviceUniqueNum) await unbind(param);
    resetLogin();
    useAuth.getState().setCurrentRole(undefined);
    useAuth.persist.clearStorage();
    usePrivilege.setState({ roleInfoList: [], principalPrivilegeList: [] });
  };
};
