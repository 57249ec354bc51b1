import type { Dayjs } from 'dayjs';
import type { RecordFileItem } from '@/platform/cameraSdk/types';

export const sdkTime = 'YYYY-MM-DD HH:mm:ss';

/** The recording as it is played from another moment on. */
export const startAt = (item: RecordFileItem, time: Dayjs): RecordFileItem => ({
  ...item,
  startTime: time.format(sdkTime),
});
