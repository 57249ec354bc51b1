import dayjs, { type ConfigType } from 'dayjs';

/** By the day of the week. */
export const weeks = ['日', '一', '二', '三', '四', '五', '六'];

/** A day with its weekday: "2024年03月04日 星期一". */
export const formatDate = (date: ConfigType) => {
  const day = dayjs(date);
  return `${day.format('YYYY年MM月DD日')} 星期${weeks[day.day()]}`;
};
