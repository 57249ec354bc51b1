/*
 * Keeps one UpdateFlow for the app's lifetime with its client, starts it on mounting and hands its
 * check to the screens below through a context.
 */
import { type PropsWithChildren, useEffect, useMemo } from 'react';
import { giveUp } from '@/http/stepError';
import { hotUpdate } from '@/platform/hotUpdate';
import { phone } from '@/platform/phone';
import { deploymentKey } from '@/shell/deploymentKey';
import type { AppUpdate } from './AppUpdate';
import { UpdateContext } from './appUpdateContext';
import { UpdateFlow } from './UpdateFlow';

/** Looks for updates at the start of the app, and whenever a screen below asks for it. */
export function AppUpdateProvider({ client, children }: PropsWithChildren<{ client: AppUpdate }>) {
  // The flow remembers running and recent checks, so it must outlive redraws.
  const flow = useMemo(() => new UpdateFlow(client), [client]);

  // Listening starts before the check, so no event of a download it leads to is missed.
  useEffect(() => {
    const stop = phone.os === 'ios' ? undefined : flow.hearHost();
    flow.check();
    hotUpdate.markHealthy(deploymentKey('main')).catch(giveUp);
    return stop;
  }, [flow]);

  const value = useMemo(() => ({ client, checkUpdate: flow.check }), [client, flow]);
  return <UpdateContext value={value}>{children}</UpdateContext>;
}
