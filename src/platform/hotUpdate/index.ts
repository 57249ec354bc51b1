import { NativeModules } from 'react-native';
import type { HotUpdate } from './types';

export const hotUpdate: HotUpdate = {
  markHealthy: async (deploymentKey) => {
    await NativeModules.HotUpdate.notifyAppReady(deploymentKey);
  },
};
