import type { SearchOption } from '@/task/search/Search';

/** The states and kinds of patrols by which brand staff filters them. */
export const panel: SearchOption = {
  type: 'Button',
  dataIndex: 'panel',
  divider: true,
  itemOptions: [
    {
      title: '巡检状态',
      titleKey: 'taskStatus',
      items: [
        { label: '全部' },
        { label: '已提交', value: 'AUDITING' },
        { label: '待开始', value: 'WAITING_START' },
        { label: '进行中', value: 'RUNNING' },
        { label: '已完成', value: 'COMPLETED' },
        { label: '已作废', value: 'CANCELED' },
        { label: '已过期', value: 'EXPIRED' },
        { label: '执行确认中', value: 'WAITING_CONFIRM_ARRIVE' },
        { label: '转办审核中', value: 'TRANSFER_AUDIT' },
      ],
    },
    {
      title: '巡检类型',
      titleKey: 'taskSubType',
      items: [
        { label: '全部' },
        { label: '到店巡检', value: 'NORMAL' },
        { label: '食安线下稽核', value: 'FOOD_SAFETY_NORMAL' },
        { label: '食安线上稽核', value: 'FOOD_SAFETY_VIDEO' },
        { label: '诊断巡检', value: 'DIAGNOSTIC' },
        { label: '食安稽核到店辅导', value: 'FOOD_SAFETY_ARRIVE_SHOP' },
      ],
    },
    {
      title: '诊断类型',
      titleKey: 'alarmLevel',
      items: [
        { label: '全部' },
        { label: '倔强青铜', value: 'ORANGE' },
        { label: '秩序白银', value: 'RED' },
        { label: '尊贵铂金', value: 'YELLOW' },
        { label: '至尊星耀', value: 'GREEN' },
        { label: '传奇王者', value: 'WHITE' },
      ],
    },
  ],
};
