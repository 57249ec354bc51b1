/** A moment by the clocks of the shops, wherever this server stands: "YYYY-MM-DD HH:mm:ss". */
export const shopTime = (time = Date.now()) =>
  new Date(time).toLocaleString('sv-SE', { timeZone: 'Asia/Shanghai' });
