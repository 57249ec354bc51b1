import { setItem } from '@/platform/keyValueStore/storage';
import { closeAllOverlays } from '@/ui/components/overlay/rootOverlay';
import { lastEnd, onLoginEnd, readHeld } from './loginEnd';
import { useAuth } from './stores/useAuth';
import { usePushStore } from './stores/usePushStore';

onLoginEnd(closeAllOverlays);

const endLogin = (isByUser: boolean) => {
  // A link that is opened at the login screen ends no login.
  if (useAuth.getState().user) lastEnd.setState({ isByUser });
  const held = isByUser ? [] : readHeld();
  useAuth.getState().signOut();
  useAuth.persist.clearStorage();
  usePushStore.persist.clearStorage();
  for (const [key, value] of held) setItem(key, value);
};

/** Ends the login: the phone keeps nothing of the user but what waits for them, and the root shows the login screen. */
export const resetLogin = () => endLogin(false);

/** The same by the user's own wish: what they had written waits for their next login only while the app runs. */
export const logOut = () => endLogin(true);
