import { closeAllOverlays } from '@/ui/components/overlay/rootOverlay';
import { onLoginEnd } from './loginEnd';
import { useAuth } from './stores/useAuth';
import { usePushStore } from './stores/usePushStore';

onLoginEnd(closeAllOverlays);

/** Ends the login: nothing of the user stays on the phone, and the root shows the login screen. */
export const resetLogin = () => {
  useAuth.getState().signOut();
  useAuth.persist.clearStorage();
  usePushStore.persist.clearStorage();
};
