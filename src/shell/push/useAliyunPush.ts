import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { giveUp, stepError } from '@/http/stepError';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push/types';
import { explainPermission } from '../hooks/useAndroidPermission';
import { watchLogin } from '../loginEnd';
import { useAuth } from '../stores/useAuth';
import { type PushDeviceParam, usePushStore } from '../stores/usePushStore';
import { useShopId } from '../stores/useShopId';
import { useBindDevice } from './deviceApi';
import { openNotification } from './openNotification';

let isExplained = false;

const askPermission = async () => {
  try {
    if (phone.os === 'ios') {
      await permissions.checkNotifications();
      return;
    }
    // A sign-out forgets what was explained; the card would then cover the reason for the sign-out.
    if (!isExplained) {
      isExplained = true;
      explainPermission({
        type: 'NOTIFICATIONS',
        title: '权限申请',
        describe: '想访问您的通知权限，用于即将过期任务提醒、任务抄送提醒等场景。',
      });
    }
    await permissions.request({ android: 'android.permission.POST_NOTIFICATIONS' });
  } catch (error) {
    throw stepError('获取通知权限失败：', error);
  }
};

type Bind = (param: PushDeviceParam) => Promise<unknown>;

/** Has the notifications of a user sent to this phone. */
const bindPhone = async (userId: string | number, bind: Bind) => {
  const isOver = watchLogin();
  try {
    const [deviceUniqueNum, thirdDeviceId] = await Promise.all([device.readUniqueId(), push.readDeviceId()]);
    if (isOver()) return;
    await usePushStore.getState().updateParams({ deviceUniqueNum, thirdDeviceId, userId });
    if (isOver()) return;
    await bind(usePushStore.getState().param).catch((error) => {
      throw stepError('绑定设备 id 失败：', error);
    });
  } catch (error) {
    throw stepError('获取设备 id 失败：', error);
  }
};

/** Lets the logged-in user be notified on this phone, and opens what a tapped notification is about. */
export const useAliyunPush = () => {
  const navigation = useNavigation();
  const token = useAuth((state) => state.token);
  const shopId = useShopId();
  // The user's record is replaced with every refresh; who it is changes with a login or logout only.
  const userId = useAuth(({ user }) => user?.shUserId ?? user?.fUser?.fsUserId);
  const { mutateAsync: bind } = useBindDevice();
  const loginStatus = useAuth((state) => state.loginStatus);
  /** Was tapped during a login, which it would have ended, and opens after that one alone. */
  const waiting = useRef<{ message: PushMessage; isOver: () => boolean }>(undefined);

  useEffect(() => {
    askPermission().catch(giveUp);
    if (userId) bindPhone(userId, bind).catch(giveUp);
  }, [userId, bind]);

  const receive = useCallback(
    (message: PushMessage) => {
      if (useAuth.getState().loginStatus !== 'loading') openNotification(message, navigation);
      else if (message.actionIdentifier === 'opened') {
        waiting.current = { message, isOver: watchLogin() };
        push.clearInitialMessage();
      }
    },
    [navigation],
  );

  useEffect(() => push.onMessage(receive), [receive]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the phone is asked again with each login and shop.
  useEffect(() => {
    let isCurrent = true;
    push
      .readInitialMessage()
      .then((message) => {
        if (message && isCurrent) receive(message);
      })
      .catch((error) => giveUp(stepError('getInitialMessage 获取初始化失败：', error)));
    return () => {
      isCurrent = false;
    };
  }, [receive, token, shopId]);

  useEffect(() => {
    if (!waiting.current || loginStatus === 'loading') return;
    const { message, isOver } = waiting.current;
    waiting.current = undefined;
    if (loginStatus === 'login' && !isOver()) openNotification(message, navigation);
  }, [navigation, loginStatus]);
};
