import dayjs, { type ConfigType } from 'dayjs';
import { formatDateToUTC } from '@/shell/formatDateToUTC';

/** A date as the services take it, "2024-05-01T16:00:00Z"; empty when there is none or it cannot be read. */
export const formatUtc = (date?: ConfigType) => (date && dayjs(date).isValid() ? formatDateToUTC(date) : '');
