import dayjs from 'dayjs';

type Time = string | null | undefined;

/** A missing time lies neither ahead nor behind. */
export const isAhead = (time: Time) => !!time && dayjs(time).isAfter(Date.now());
export const isPast = (time: Time) => !!time && dayjs(time).isBefore(Date.now());
