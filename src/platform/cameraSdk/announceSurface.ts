import { appState } from '../appState';
import type { VideoSurfaceProps } from './types';

/** Tells that a surface stands, and counts it as gone while the app is in the background. Gives back how to end that. */
export const announceSurface = (
  { onSurfaceViewCreated, onSurfaceViewDestroyed }: VideoSurfaceProps,
  tag?: number,
) => {
  onSurfaceViewCreated(tag);
  let stands = true;
  return appState.onChange((state) => {
    // "inactive" is also a question of the system over the picture, such as the one for the microphone.
    if (state === 'inactive' || stands === (state === 'active')) return;
    stands = !stands;
    if (stands) onSurfaceViewCreated(tag);
    else onSurfaceViewDestroyed();
  });
};
