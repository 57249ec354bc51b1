/*
 * Turns one loosely shaped message from a page into app actions. The members are checked one after
 * another and do not exclude each other, so one message can set the header, open another page and
 * log the user out. Nothing is returned; the caller supplies the navigation and the callbacks that
 * act on its screen.
 */
import { giveUp } from '@/http/stepError';
import { links } from '@/platform/links';
import { replaceScreen } from '../bridge/replaceScreen';
import { soundOptions } from '../bridge/soundOptions';
import type { BridgeNavigation } from '../bridge/types';
import { resetLogin } from '../resetLogin';

/** What pages say that know nothing of the bridge. */
export interface OlderMessage {
  title?: string;
  hideShow?: boolean;
  params?: { message?: { url?: string } };
  getLocation?: boolean;
  openURL?: string;
  handleLogout?: boolean;
  [member: string]: unknown;
}

interface Screen {
  navigation: BridgeNavigation;
  askLocation: () => void;
  onCallback?: (message: OlderMessage) => void;
}

/** Serves one message: each member that is present takes effect, in this order. */
export function serveOlderMessage(message: OlderMessage, { navigation, askLocation, onCallback }: Screen) {
  const { title } = soundOptions(message);
  const { hideShow, params, getLocation, openURL, handleLogout } = message;
  if (title) navigation.setOptions?.({ title, headerShown: !hideShow });
  const url = params?.message?.url;
  // isFocused is optional, and only an explicit false blocks the replacement: a navigation without
  // that method still follows the address.
  if (url && navigation.isFocused?.() !== false) replaceScreen(navigation, 'WebView', { url });
  if (getLocation) askLocation();
  onCallback?.(message);
  if (openURL) links.open(openURL).catch(giveUp);
  if (handleLogout) resetLogin();
}
