import { element } from '../element';

/** The size of a video's picture; 0 × 0 when the browser cannot play it. */
export const measureVideo = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve) => {
    const video = element('video');
    video.onloadedmetadata = () => resolve({ width: video.videoWidth, height: video.videoHeight });
    video.onerror = () => resolve({ width: 0, height: 0 });
    video.src = uri;
  });
