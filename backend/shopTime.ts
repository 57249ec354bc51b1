import dayjs from 'dayjs';

/** A moment by the clocks of the shops, which this server shares: "YYYY-MM-DD HH:mm:ss". */
export const shopTime = (time = Date.now()) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');
