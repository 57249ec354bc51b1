/*
 * Plays an update download with a timer that tells its progress to listeners kept by event name.
 * At most one download runs: a new start silently stops the former, and both finishing and
 * cancelling clear the timer before they tell their event.
 */
import type { PackageUpdate, PackageUpdateEvents } from './types';

const total = 40_000_000;
const file = '/download/app.apk';
const steps = 10;
const stepTime = 300;

const listeners = new Map<string, Set<(event: never) => void>>();
let download: ReturnType<typeof setInterval> | undefined;

const tell = <Name extends keyof PackageUpdateEvents>(name: Name, event: PackageUpdateEvents[Name]) => {
  for (const listener of listeners.get(name) ?? []) listener(event as never);
};

const stop = () => {
  clearInterval(download);
  download = undefined;
};

/** Plays a download of a few seconds; there is nothing to install in a browser page. */
export const UtilModule: PackageUpdate = {
  appUpdateConfig: () => {},
  onUpdate: () => {
    stop();
    let step = 0;
    download = setInterval(() => {
      step += 1;
      // Step 3 of 10 gives 12,000,000 bytes received and a progress of 30.
      const state = { total, received: (total * step) / steps, progress: (100 * step) / steps, file };
      tell('DownloadProgress', state);
      if (step < steps) return;
      stop();
      tell('onUpdateFinish', state);
    }, stepTime);
  },
  onCancelAppUpdate: () => {
    // After the finish, or before a start, there is no timer, so no cancel event is told.
    if (!download) return;
    stop();
    tell('onUpdateCancel', { cancelDownload: true });
  },
  installApp: () => {},
  addListener: (name, listener) => {
    const added = listeners.get(name) ?? new Set();
    listeners.set(name, added.add(listener));
    return () => added.delete(listener);
  },
};
