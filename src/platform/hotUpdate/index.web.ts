import { delay } from 'es-toolkit';
import { appState } from '../appState/index.web';
import { settings } from '../settings';
import type { HotUpdate, InstallTime, OfferedUpdate } from './types';

const entryOf = (deploymentKey: string) => `hot-update ${deploymentKey}`;
const size = 2_400_000;
const steps = 8;
const stepTime = 200;

const start = () => globalThis.location?.reload?.();

/** The update service that the browser page plays. */
export const host = {
  /** The deployments whose updates were reported to run. */
  healthy: [] as string[],
  /** What was installed since the start, oldest first. */
  installed: [] as { deploymentKey: string; time: InstallTime }[],
};

/** What was last downloaded, by deployment. */
const downloads = new Map<string, string>();

const readOffer = async (deploymentKey: string): Promise<OfferedUpdate | null> => {
  const query = `deploymentKey=${encodeURIComponent(deploymentKey)}`;
  const reply = await fetch(`${settings.APP_UPDATE_API_URL}hot-update?${query}`);
  if (!reply.ok) throw new Error(`热更新服务异常（${reply.status}）`);
  return (await reply.json()).result ?? null;
};

/** An installed update is noted in the page's own storage: the scripts stay, the label changes. */
export const hotUpdate: HotUpdate = {
  check: async (deploymentKey) => {
    const offer = await readOffer(deploymentKey);
    return offer?.label === (await hotUpdate.runningLabel(deploymentKey)) ? null : offer;
  },
  download: async (deploymentKey, onProgress) => {
    const offer = await readOffer(deploymentKey);
    if (!offer) return false;
    for (let step = 1; step <= steps; step += 1) {
      await delay(stepTime);
      onProgress((size * step) / steps, size);
    }
    downloads.set(deploymentKey, offer.label);
    return true;
  },
  install: async (deploymentKey, time) => {
    host.installed.push({ deploymentKey, time });
    globalThis.localStorage?.setItem(entryOf(deploymentKey), downloads.get(deploymentKey) ?? '');
    if (time === 'now') start();
    if (time !== 'resume') return;
    const stop = appState.onChange((state) => {
      if (state !== 'active') return;
      stop();
      start();
    });
  },
  runningLabel: async (deploymentKey) =>
    globalThis.localStorage?.getItem(entryOf(deploymentKey)) || undefined,
  markHealthy: async (deploymentKey) => {
    host.healthy.push(deploymentKey);
  },
};
