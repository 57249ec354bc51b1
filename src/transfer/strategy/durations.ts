import dayjs from 'dayjs';

/** Every run of digits in a text. */
export const regex = /[0-9]+/g;

const inDays = (seconds: number) => ({
  days: Math.floor(seconds / 86_400),
  hours: Math.floor((seconds % 86_400) / 3600),
  minutes: Math.floor((seconds % 3600) / 60),
});

/** The time left until a deadline; nothing for one that cannot be read. */
export const timeLeft = (deadline: string) => {
  const seconds = Math.floor(dayjs(deadline).diff(dayjs()) / 1000);
  if (Number.isNaN(seconds)) return '';
  const { days, hours, minutes } = inDays(Math.max(seconds, 0));
  return `剩余${days}天${hours}时${minutes}分`;
};

/** By how much a task's period can grow, from a text that holds the hours; another text is shown as it came. */
export const extensionText = (duration: string | number | undefined) => {
  const text = String(duration ?? '');
  const numbers = text.match(regex) ?? [];
  if (numbers.length > 1) return text;
  const { days, hours } = inDays(Number(numbers[0] ?? 0) * 3600);
  return `${days}天${hours}小时`;
};
