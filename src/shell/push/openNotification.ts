import type { NavigationProp, NavigationState } from '@react-navigation/native';
import { clearNulls } from '@/http/sound';
import { giveUp, stepError } from '@/http/stepError';
import { push } from '@/platform/push';
import type { PushExtras, PushMessage } from '@/platform/push/types';
import { leaveOverlays } from '@/ui/components/overlay/screenOverlays';
import { openAbove } from '../navigation/openAbove';
import { openRepairApp } from '../openRepairApp';
import { queryClient } from '../queryClient';
import { resetLogin } from '../resetLogin';
import { actInCategory } from '../roles/actInCategory';
import { awaitRights } from '../roles/awaitRights';
import { useAuth } from '../stores/useAuth';

/** Where a notification leads. */
export const AppJumpType = {
  noJump: 'noJump',
  /** A page of the companion web app. */
  h5: 'h5',
  app: 'app',
  /** A screen of the repair app, which the host opens. */
  module: 'vorta',
} as const;

interface Navigation extends Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'> {
  /** Nothing while no screen is there yet. */
  getState(): NavigationState | undefined;
}

/** A start of the repair app by a notification ends with the screen that it opens. */
const quitting = (url: string) => `${url}${url.includes('?') ? '&' : '?'}quit=true`;

/** Loads again what the open screens show. */
const reload = () =>
  queryClient.refetchQueries(
    {
      type: 'active',
      // News of the user's roles would put them into their first one, away from what the notification is about.
      predicate: ({ meta }) => !meta?.holdsForTheDay && !meta?.isForAllRoles,
    },
    { cancelRefetch: false },
  );

const jump = (extras: PushExtras, navigation: Navigation) => {
  const { appJump, url, params, id } = extras;
  const given = id ? { id } : {};
  if (appJump === AppJumpType.module) openRepairApp(url ? { routerName: quitting(url) } : {});
  if (appJump === AppJumpType.h5) navigation.dispatch(openAbove('WebView', { url, ...given }));
  if (appJump === AppJumpType.app) {
    const route = url?.split('?')[0]?.trim();
    if (!route) return;
    const further = clearNulls(typeof params === 'string' && params ? JSON.parse(params) : params);
    const depth = () => navigation.getState()?.index ?? 0;
    const before = depth();
    navigation.dispatch(openAbove(route, { ...given, ...further }));
    // A screen that opens anew loads by itself. So does some of what comes to the front, which is under way by then.
    // The login screen has nothing to load but another picture, which would take the code with it that was typed.
    if (useAuth.getState().user && depth() <= before) queueMicrotask(reload);
  }
};

/** The screens that exist follow the role with the next drawing. */
const nextDrawing = () => new Promise((resolve) => setTimeout(resolve));

/** Goes where a notification leads that the user has tapped, in the role that it is meant for. */
export const openNotification = async (message: PushMessage, navigation: Navigation) => {
  const { actionIdentifier, extras } = message;
  if (actionIdentifier !== 'opened' || !extras) return;
  // Whatever goes wrong from here on, the same notification must not come again.
  push.clearInitialMessage();
  try {
    // What belongs to the tabs of the role until now goes with them.
    leaveOverlays(navigation.getState());
    if (extras.roleType) {
      if (useAuth.getState().loginStatus === 'login') actInCategory(extras.roleType);
      else resetLogin();
      await awaitRights();
      await nextDrawing();
      // The user's own tab stays, and has taken back what was left with it.
      leaveOverlays(navigation.getState());
    }
    jump(extras, navigation);
  } catch (error) {
    giveUp(stepError('打开通知失败：', error));
  }
};
