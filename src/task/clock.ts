import dayjs from 'dayjs';

/** A missing time lies neither ahead nor behind. */
export const isAhead = (time?: string) => !!time && dayjs(time).isAfter(Date.now());
export const isPast = (time?: string) => !!time && dayjs(time).isBefore(Date.now());

/** A time as text; empty for one that is missing or cannot be read. */
export const timeText = (time: string | undefined, format: string) =>
  time && dayjs(time).isValid() ? dayjs(time).format(format) : '';
