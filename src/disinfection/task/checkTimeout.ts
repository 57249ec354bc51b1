import dayjs from 'dayjs';

/** Whether so many whole hours have passed since a time. */
export const checkTimeout = (time?: string, hours = 72) => dayjs().diff(time, 'hour') >= hours;
