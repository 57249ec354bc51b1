import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** Tells how an action of the player went, where it hides little of the picture. */
export const notify = (title: string, duration = 1500) => {
  showToast({ title, icon: 'none', position: 'bottom', duration });
};
