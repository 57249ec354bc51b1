import dayjs from 'dayjs';
import { shopTime } from '../shopTime';

export interface Announcement {
  id: number;
  title: string;
  content: string;
  startTime: string;
  sort?: number;
  wasRead: boolean;
  /** Only these shops see it. */
  shopIds?: string[];
}

/** At nine in the morning. Earlier in the day the newest is yesterday's. */
const daysAgo = (days: number) => {
  const now = dayjs(shopTime());
  return now
    .subtract(now.hour() < 9 ? days + 1 : days, 'day')
    .hour(9)
    .format('YYYY-MM-DD HH:mm:ss');
};

const titles = [
  '元旦期间营业时间调整',
  '新品“蜜汁手扒鸡”上市培训，请全体店员于本周五前完成学习并在门店内张贴操作规范',
  '冬季用电安全提醒',
  '炸油更换标准更新',
  '食品安全月度通报',
];

/** From the newest to the oldest. */
export const announcements: Announcement[] = Array.from({ length: 25 }, (_, index) => ({
  id: 5001 + index,
  title: titles[index] ?? `运营通知第 ${25 - index} 期`,
  content: `各门店：\n\n${titles[index] ?? '本期运营要点见附件'}，请店长组织学习并落实。\n\n运营中心`,
  startTime: daysAgo(index),
  // The brand has arranged some of them only.
  ...(index % 3 && { sort: index }),
  wasRead: index > 3 && index % 4 !== 0,
  ...(index === 2 && { shopIds: ['1001'] }),
}));

interface Message {
  randomId?: string;
  title: string;
  content: string;
  createTime: string;
  level?: string;
  read: boolean;
  url?: string;
  params?: object | string;
}

const first: Omit<Message, 'createTime' | 'read'>[] = [
  {
    title: '自检任务即将超时',
    content: '开市自检还有 30 分钟截止，请尽快完成。',
    level: 'IMPORTANT',
    url: 'TaskCenterScreen',
  },
  {
    title: '自检报告点评不合格',
    content: '督导李强点评了开市自检报告，有不合格项，请尽快查看。',
    level: 'URGENT',
    url: 'ReportCenter',
    params: '{"from":"message"}',
  },
  {
    title: '操作视频更新',
    content: '“蜜汁手扒鸡”的操作视频已更新。',
    level: 'NORMAL',
    url: 'NoticeDetail',
    params: { id: 5002 },
  },
  { title: '系统维护通知', content: '今晚 23:00 至 24:00 系统维护，期间请勿提交任务。', level: 'NORMAL' },
];

const sampleMessages = (userId: number): Message[] =>
  Array.from({ length: 25 }, (_, index) => {
    const sample = first[index] ?? { title: `提醒 ${index + 1}`, content: '您有一条任务提醒。' };
    return {
      ...sample,
      // The service has lost the last one's id.
      ...(index < 24 && { randomId: `${userId}-${index + 1}` }),
      createTime: daysAgo(index),
      read: index > 2,
    };
  });

const messages = new Map<number, Message[]>();

/** The messages of one user, which keep what the user has read. */
export const messagesOf = (userId: number) => {
  const own = messages.get(userId) ?? sampleMessages(userId);
  messages.set(userId, own);
  return own;
};
