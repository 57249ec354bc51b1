import { closeAllOverlays } from '@/ui/components/overlay/rootOverlay';
import { lastEnd, onLoginEnd } from './loginEnd';
import { useAuth } from './stores/useAuth';
import { usePushStore } from './stores/usePushStore';

onLoginEnd(closeAllOverlays);

const endLogin = (isByUser: boolean) => {
  lastEnd.setState({ isByUser });
  useAuth.getState().signOut();
  useAuth.persist.clearStorage();
  usePushStore.persist.clearStorage();
};

/** Ends the login: nothing of the user stays on the phone, and the root shows the login screen. */
export const resetLogin = () => endLogin(false);

/** The same by the user's own wish: what they had written waits for their next login only while the app runs. */
export const logOut = () => endLogin(true);
