import { users } from './users';

/** The main service's configuration; every value is text. */
export const systemConfig = Object.entries({
  GRAY_USER: users.flatMap((user) => (user.gray ? user.id : [])).join(','),
  MUST_CHECK_IN: '2',
  CHECK_IN_DISTANCE: '500',
  FACE_BODY_CHECK_IN: '1',
  REPORT_SHOW_PASS_RATE: 'item',
  ALLOW_ALBUM: '1',
  EXIGENCY_DISINFECTION_TASK_REJECT_REASONS: JSON.stringify(['重复申请', '门店已完成消杀', '信息填写有误']),
  IN_STORE_INSPECTION_NOT_QUALIFIED_ISSUE_ITEM_DEFAULT_DEADLINE: '7',
  VIDEO_MESSAGE_AFTER_SALE: '设备异常，请联系售后处理',
  VIDEO_MESSAGE_BACKGROUND: '视频服务异常，请稍后再试',
  VIDEO_MESSAGE_SERVICE_PROVIDER: '设备离线，请联系门店检查网络和电源',
  VIDEO_MESSAGE_OTHER: '视频加载失败，请重试',
}).map(([key, value]) => ({ key, value }));
