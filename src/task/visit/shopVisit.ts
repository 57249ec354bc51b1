// biome-ignore lint/style/noRestrictedImports: a sealed visit is one text.
import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { replaceScreen } from '@/shell/bridge/replaceScreen';
import type { BridgeNavigation } from '@/shell/bridge/types';
import { faceModule } from '@/shell/bridge/WebViewPlugin';
import { decrypt, encrypt } from '@/shell/crypt';
import type { RouteName } from '@/shell/routes/names';
import type { ServiceId } from '../types';

/** What the screens of a shop visit hand on to one another, and where the user goes when it is done. */
export interface ShopVisitParams {
  shopId?: ServiceId;
  /** A list means all open tasks of the shop, which are signed in together. */
  taskId?: ServiceId | ServiceId[];
  /** The screen behind the face gate. */
  path?: 'SupervisorSignIn' | 'SupervisorCheckout';
  /** The task service's requests in place of the main service's. */
  isNew?: boolean;
  /** The worksheets have been chosen already. */
  selectionCompleted?: boolean;
  /** How many worksheets the user must choose; none for 0. */
  selectorNumber?: number | string;
  /** The hash path of a companion page that goes on with the work. */
  callBackUrl?: string;
  /** A screen that goes on with it. */
  callNativeBackUrl?: 'PatrolTaskDetailStrategy' | 'SelfTaskDetailStrategy';
  /** After signing out the user returns to what lies below the first screen of this name. */
  anchorPageName?: RouteName;
  /** The report is submitted with the sign-out. */
  isSubmitSignOutReport?: boolean;
  summaryContext?: string;
  /** How items without an answer count in that report. */
  notFilledItemHandleType?: string;
  /** The worksheets are chosen at the task service. */
  isGrayUser?: boolean;

  /** The rest is for the screen that goes on with the work. */
  hasReview?: boolean;
  hasReviewReport?: boolean;
  from?: 'SHOP';
}

declare const seal: unique symbol;

/** A visit as a text that only the app and its companion pages can read. It is the whole parameter of a route. */
export interface SealedVisit {
  readonly [seal]: true;
}

export const sealVisit = (visit: ShopVisitParams) => encrypt(visit) as unknown as SealedVisit;

const openVisit = (sealed: unknown): ShopVisitParams => {
  try {
    return decrypt<ShopVisitParams>(String(sealed));
  } catch (error) {
    console.log('巡店参数无效', error);
    return {};
  }
};

/** The screen's own navigation, as what opens the screens of a visit takes it. */
export const useVisitNavigation = () => useNavigation<NavigationProp<ParamListBase>>();

/** The visit that the screen was opened with, and its sealed form for the next screen. */
export const useShopVisit = () => {
  const sealed = useRoute().params;
  return { visit: useMemo(() => openVisit(sealed), [sealed]), sealed };
};

/** Leads through the face check, where it is on, to the visit's `path`. */
export const enterVisit = (
  navigation: BridgeNavigation,
  visit: ShopVisitParams & Required<Pick<ShopVisitParams, 'path'>>,
) => {
  faceModule.initNavigation(navigation);
  return faceModule.navigateTo({ param: encrypt(visit), native: true });
};

/** The task of a visit, the first one of several. */
export const firstTask = ({ taskId }: ShopVisitParams) => (Array.isArray(taskId) ? taskId[0] : taskId);

/**
 * Puts what goes on with the work in the place of the screen; false when the visit names nothing. Who is elsewhere by
 * then goes on with their next press.
 */
export const continueVisit = (navigation: NavigationProp<ParamListBase>, visit: ShopVisitParams) => {
  const { callBackUrl, callNativeBackUrl } = visit;
  const name = callBackUrl ? 'WebView' : callNativeBackUrl;
  const params = callBackUrl ? { url: callBackUrl } : visit;
  if (name && navigation.isFocused()) replaceScreen(navigation, name, params);
  return !!name;
};
