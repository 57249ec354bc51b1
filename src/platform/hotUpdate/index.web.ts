import type { HotUpdate } from './types';

/** The update service that the browser page plays. */
export const host = {
  /** The deployments whose updates were reported to run. */
  healthy: [] as string[],
};

export const hotUpdate: HotUpdate = {
  markHealthy: async (deploymentKey) => {
    host.healthy.push(deploymentKey);
  },
};
