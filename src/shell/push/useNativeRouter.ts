import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { giveUp, stepError } from '@/http/stepError';
import { hostBridge } from '@/platform/hostBridge';
import { hotUpdate } from '@/platform/hotUpdate';
import { phone } from '@/platform/phone';
import { deploymentKey } from '../deploymentKey';
import { resetLogin } from '../resetLogin';
import { onlyOnce } from '../routes/onlyOnce';
import { usePushStore } from '../stores/usePushStore';
import { unbindDevice } from './deviceApi';

/** Tells the update service that the repair app's installed update runs. */
const confirmRepairApp = () => {
  hotUpdate.markHealthy(deploymentKey('repair')).catch(giveUp);
};

/** Another app has found the login invalid. Notifications of its user must not come here any more. */
const endLogin = () => {
  const { param } = usePushStore.getState();
  // The service may refuse the login too; there is then nothing left to be done.
  if (param.deviceUniqueNum) unbindDevice(param, { handleError: false }).catch(() => {});
  resetLogin();
};

const readStartPath = async () => {
  const answer = await hostBridge.readProperty('fromPath');
  const isRecord = typeof answer === 'object' && answer !== null;
  return isRecord && 'fromPath' in answer && typeof answer.fromPath === 'string' ? answer.fromPath : '';
};

const firstPath = onlyOnce();

/** Does what the host starts the app for, and passes on that the repair app runs. */
export const useNativeRouter = () => {
  const navigation = useNavigation();

  useEffect(() => {
    readStartPath()
      .then((answer) => {
        const path = firstPath(answer);
        if (path === 'tokenInvalid') endLogin();
        else if (path) navigation.dispatch(CommonActions.navigate(path));
      })
      .catch((error) => giveUp(stepError('获取初始化失败：', error)));
  }, [navigation]);

  useEffect(() => {
    hostBridge
      .readProperty('vorta_run_status')
      .then((status) => {
        if (status === 'success') confirmRepairApp();
      })
      .catch(giveUp);
    if (phone.os === 'ios') return;
    console.log('进入设置vorta进入回调的监听 vorta_run_state');
    const stop = hostBridge.onEvent('vorta_run_state', (event) => {
      console.log('vorta运行的状态', event);
      confirmRepairApp();
    });
    return () => {
      console.log('vortaIsActive 移除监听');
      stop();
    };
  }, []);
};
