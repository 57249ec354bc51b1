import { Service, Status } from './orderVocabulary';
import type { ShopOrder } from './types';

export type OrderAction = 'cancel' | 'receipt' | 'accept' | 'review';

interface OrderStep {
  /** What the shop is told of the order's state. */
  text?: string;
  actions: OrderAction[];
}

const canCancel: OrderAction[] = ['cancel'];

/** What an order waits for, and what the shop can do about it. */
export const orderStep = (order: Partial<ShopOrder>): OrderStep => {
  const { status, serviceType, receiptId, device, facility } = order;
  const engineer = `工程师：${order.engineerName ?? ''}${order.engineerMobile ?? ''}`;
  const receipt = (isThere: boolean): OrderAction[] =>
    isThere && serviceType !== Service.SHOP_SELF_REPAIR ? ['receipt'] : [];
  switch (status) {
    case Status.PENDING_HANDLE:
    case Status.PENDING_DISPATCH:
    case Status.PENDING_ORDER:
      return { text: '服务前，您可以取消售后工单', actions: canCancel };
    case Status.PENDING_ESTIMATION:
      return { text: `${engineer}，正在为您提供预估单…`, actions: canCancel };
    case Status.ESTIMATING:
      return { text: '预估单已提交，正在审核', actions: canCancel };
    case Status.PENDING_ONSITE:
      return { text: `${engineer}，将于约定时间上门，请注意来电…`, actions: canCancel };
    case Status.IN_SERVICE:
      return { text: '工程师服务中', actions: receipt(!!receiptId) };
    case Status.PENDING_ACCEPTANCE:
      return { text: '工程师已提交维修回执单，请尽快验收', actions: ['accept'] };
    case Status.PENDING_REVIEW:
      return {
        text: '请对本次服务进行评价',
        actions: [...receipt(!!(device?.deviceId || facility?.facilityId)), 'review'],
      };
    case Status.COMPLETED:
      return { text: '本次服务已完成', actions: receipt(true) };
    case Status.CLOSED:
      return { text: '本次服务已取消，您可再次发起', actions: [] };
    default:
      return { actions: [] };
  }
};
