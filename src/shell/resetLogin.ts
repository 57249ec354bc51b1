import { closeAllOverlays } from '@/ui/components/overlay/rootOverlay';
import { endLogin, onLoginEnd } from './loginEnd';
import { useAuth } from './stores/useAuth';
import { usePushStore } from './stores/usePushStore';

onLoginEnd(closeAllOverlays);

const empty = () => {
  useAuth.getState().signOut();
  useAuth.persist.clearStorage();
  usePushStore.persist.clearStorage();
};

/** Ends the login: the phone keeps nothing of the user but what waits for them, and the root shows the login screen. */
export const resetLogin = () => endLogin(false, empty);

/** The same by the user's own wish: what they had written waits for their next login only while the app runs. */
export const logOut = () => endLogin(true, empty);
