import { timeText } from '@/task/clock';

/** A diagnosed week, "2024/05/06-05/12". */
export const weekText = (begin?: string, end?: string) =>
  `${timeText(begin, 'YYYY/MM/DD')}-${timeText(end, 'MM/DD')}`;
