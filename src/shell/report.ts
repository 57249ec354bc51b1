import axios from 'axios';
import { randomText } from '@/platform/random';
import { settings } from '@/platform/settings';
import { translate } from './routes/pageTitles';
import { useAuth } from './stores/useAuth';

export interface UsageReport {
  type: 'page' | 'ability';
  page?: string;
  /** The page before this one, for page reports. */
  prePage?: string;
  /** The label of the tapped entry, for ability reports. */
  abilityButton?: string;
  /** Further facts as a JSON text. */
  ext?: string;
}

/** One id for all reports of this run of the app. */
const requestIdentifying = randomText(10);

const log = axios.create({ baseURL: settings.API_LOG_URL, timeout: 10_000 });

/** Tells the usage log what the user opened. Callers may wait for it; one that does not need not catch. */
export const report = (payload: UsageReport) => {
  const { currentRole, user } = useAuth.getState();
  const sending = log.post(
    '/report',
    {
      roleName: currentRole?.roleName,
      system: 'Zumi运营通',
      userId: user?.shUserId,
      requestTime: new Date().toISOString(),
      requestIdentifying,
      ...payload,
      page: translate(payload.page),
      prePage: translate(payload.prePage),
    },
    { headers: { 'Content-Type': 'application/json' } },
  );
  sending.catch(() => {});
  return sending;
};
