/*
 * Receives usage reports and keeps the latest in memory.
 */
import { body, give, service } from '../service';

export const routes = service();

interface UsageReport {
  type: string;
  page?: string;
  prePage?: string;
  abilityButton?: string;
  requestTime: string;
}

/** The latest usage reports, the newest first. */
export const usageReports: UsageReport[] = [];

routes.post('/log/report', async (c) => {
  usageReports.unshift(await body<UsageReport>(c, 'type', 'requestTime'));
  // Drops the oldest from the end; the minimum keeps a shorter list from growing empty slots.
  usageReports.length = Math.min(usageReports.length, 50);
  return give(c);
});
