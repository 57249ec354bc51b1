import { diagnosisGroup, filterGroup, patrolKinds } from '@/task/search/filterGroups';
import type { SearchOption } from '@/task/search/Search';

/** The states and kinds of patrols by which brand staff filters them. */
export const panel: SearchOption = {
  type: 'Button',
  dataIndex: 'panel',
  divider: true,
  itemOptions: [
    filterGroup('巡检状态', 'taskStatus', {
      已提交: 'AUDITING',
      待开始: 'WAITING_START',
      进行中: 'RUNNING',
      已完成: 'COMPLETED',
      已作废: 'CANCELED',
      已过期: 'EXPIRED',
      执行确认中: 'WAITING_CONFIRM_ARRIVE',
      转办审核中: 'TRANSFER_AUDIT',
    }),
    filterGroup('巡检类型', 'taskSubType', patrolKinds),
    diagnosisGroup,
  ],
};
