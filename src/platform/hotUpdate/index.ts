/*
 * Forwards each step of an update to the host's HotUpdate module, with the deployment key naming
 * the app concerned. Progress arrives as events beside the download's promise.
 */
import { NativeModules } from 'react-native';
import { hearHost } from '../hostModule';
import type { HotUpdate } from './types';

const native = NativeModules.HotUpdate;

interface Progress {
  deploymentKey: string;
  receivedBytes: number;
  totalBytes: number;
}

export const hotUpdate: HotUpdate = {
  check: async (deploymentKey) => native.checkForUpdate(deploymentKey),
  download: async (deploymentKey, onProgress) => {
    const stop = hearHost<Progress>(native, 'hotUpdateProgress', (progress) => {
      // The event is shared by all deployments, so progress of another download is passed over.
      if (progress.deploymentKey === deploymentKey) onProgress(progress.receivedBytes, progress.totalBytes);
    });
    try {
      return !!(await native.downloadUpdate(deploymentKey));
    } finally {
      // Ends the listening when the download fails, too.
      stop();
    }
  },
  install: async (deploymentKey, time) => {
    await native.installUpdate(deploymentKey, time);
  },
  // The host's null becomes undefined, meaning that no update runs.
  runningLabel: async (deploymentKey) => (await native.getRunningLabel(deploymentKey)) ?? undefined,
  markHealthy: async (deploymentKey) => {
    await native.notifyAppReady(deploymentKey);
  },
};
