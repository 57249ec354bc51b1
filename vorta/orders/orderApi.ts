import { useInfiniteQuery, useQuery, useQueryClient } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import type { CallOptions } from '@/http/ServiceClient';
import { auditListKey } from '../audits/auditApi';
import type { RepairRequest } from '../equipment/types';
import { shopHomeKey } from '../home/homeApi';
import { http } from '../http/HTTPClient';
import { reloadOutdated } from '../http/reloadOutdated';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { useGet } from '../http/useGet';
import { vortaPaths } from '../http/vortaPaths';
import { orderProgressKey, receiptApprovalsKey } from './orderProcessApi';
import { Status } from './orderVocabulary';
import type { OrderPage, OrderReason, OrderReceipt, ShopOrder } from './types';

const orderKey = 'order';
const orderListKey = 'orders';
const receiptKey = 'receipt';
const quiet = { handleError: false };

/** What shows how far an order has come. */
export const orderKeys = [orderKey, orderListKey, orderProgressKey];

/** What shows whether the shop has accepted a repair. */
export const acceptanceKeys = [...orderKeys, receiptKey, receiptApprovalsKey, auditListKey];

interface OrderFilter {
  title?: string;
  pageSize: number;
  shopId?: Id;
}

export const useOrders = (filter: OrderFilter) =>
  useInfiniteQuery({
    queryKey: [orderListKey, filter],
    queryFn: ({ pageParam }) =>
      orNull(http.post<OrderPage | undefined>(vortaPaths.ORDERS, { ...filter, pageNo: pageParam })),
    initialPageParam: 1,
    getNextPageParam: (last, pages) =>
      pages.length * 10 < (last?.total ?? 0) ? pages.length + 1 : undefined,
  });

const loadOrder = (id: Id, options?: CallOptions) =>
  orNull(http.get<ShopOrder | undefined>(vortaPaths.ORDER, { ...options, params: { id } }));

export const useOrder = (id: Id) => {
  const client = useQueryClient();
  return useQuery({
    queryKey: [orderKey, id],
    queryFn: async () => {
      const order = await loadOrder(id);
      if (order) reloadOutdated(client, orderListKey, { id, status: order.status });
      return order;
    },
  });
};

export const useGetReceiptByShopOrder = (id: Id) =>
  useQuery({
    queryKey: [receiptKey, id],
    queryFn: () =>
      orNull(http.get<OrderReceipt | undefined>(vortaPaths.GET_RECEIPT_BY_SHOP_ORDER_ID, { params: { id } })),
  });

/** Why orders are closed. All callers share one entry: nobody asks for other reasons. */
export const useOrderReason = (filter: { typeList: string[] }) =>
  useQuery({
    queryKey: ['order_reason'],
    queryFn: () => orNull(http.post<OrderReason[] | undefined>(vortaPaths.ORDER_REASON, { ...filter })),
  });

/** Whether an order has come to one of the steps to which a change leads. */
const isAt = async (id: Id, ...steps: Status[]) => {
  const order = await loadOrder(id);
  return steps.some((step) => step === order?.status);
};

/** Rates a repair. Its screens load the order again themselves, one of them after a refusal, too. */
export const useOrderReview = () =>
  useChange<{ id: Id; rating: number; description: string }>(vortaPaths.REVIEW_ORDER, orderKeys, {
    keysOnceMade: [],
    keysOnceRefused: [],
    findMade: ({ id }) => isAt(id, Status.COMPLETED),
  });

export const useAcceptanceOrder = () =>
  useChange<{ shopOrderId: Id }>(vortaPaths.ACCEPTANCE_ORDER, acceptanceKeys, {
    findMade: ({ shopOrderId }) => isAt(shopOrderId, Status.PENDING_REVIEW, Status.COMPLETED),
  });

export const useCloseOrder = () =>
  useChange<{ orderId: Id; closeReasonIds: Id[] }>(vortaPaths.CLOSE_ORDER, orderKeys, {
    findMade: ({ orderId }) => isAt(orderId, Status.CLOSED),
  });

/** Refuses the engineer's work; the rest of the body is the form's. */
export const useShopAcceptanceReject = () =>
  useChange<{ shopOrderId: Id; reason: string; [field: string]: unknown }>(
    vortaPaths.SHOP_ACCEPTANCE_REJECT,
    acceptanceKeys,
    // The engineer is to go on, or to come again.
    { findMade: ({ shopOrderId }) => isAt(shopOrderId, Status.PENDING_ONSITE, Status.IN_SERVICE) },
  );

/** The order that came of a request: no other has its photos. */
const findOrder = async ({ shopId, title, files: [photo] }: RepairRequest) => {
  const filter = { shopId, title, pageSize: 10, pageNo: 1 };
  const page = await http.post<OrderPage | undefined>(vortaPaths.ORDERS, filter, quiet);
  const orders = await Promise.all((page?.records ?? []).map(({ id }) => loadOrder(id, quiet)));
  return orders.find((order) => order?.files?.some(({ url }) => url === photo?.url))?.id;
};

/** Files a request for a repair, and gives the new order's id. The form tells of a failure. */
export const useOrderAdd = <Asset extends object>(path: string) =>
  useChange<RepairRequest & Asset, Id>(path, [shopHomeKey], { ...quiet, findMade: findOrder });

interface OrderStatusItem {
  code: number;
  desc: string;
}

/** How the service calls each status of an order. */
export const useOrderStatus = () => useGet<OrderStatusItem[]>('order_status', vortaPaths.ORDER_STATUS);
