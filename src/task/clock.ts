import dayjs from 'dayjs';

type Time = string | null | undefined;

/** A missing time lies neither ahead nor behind. */
export const isAhead = (time: Time) => !!time && dayjs(time).isAfter(Date.now());
export const isPast = (time: Time) => !!time && dayjs(time).isBefore(Date.now());

/** A time as text; empty for one that is missing or cannot be read. */
export const timeText = (time: Time, format: string) =>
  time && dayjs(time).isValid() ? dayjs(time).format(format) : '';
