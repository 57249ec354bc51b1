import dayjs, { type ConfigType } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** A point in time as the services take it: UTC to the second, "2024-05-01T16:00:00Z". None means now. */
export const formatDateToUTC = (date?: ConfigType) => dayjs(date).utc().format('YYYY-MM-DDTHH:mm:ss[Z]');
