import { setTimeout as sleep } from 'node:timers/promises';

/** How long the app may take: a busy machine is slow. */
const patience = 30_000;

/** Looks again and again, and gives nothing when the patience ends. */
export async function untilFound<Found>(look: () => Found | undefined | Promise<Found | undefined>) {
  for (const end = Date.now() + patience; Date.now() < end; await sleep(50)) {
    const found = await look();
    if (found) return found;
  }
  return undefined;
}
