import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { isUnanswered } from '@/http/errors';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { reloadOutdated } from '../http/reloadOutdated';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';
import type { OrderPage, OrderReason, OrderReceipt, ShopOrder } from './types';
import { receiptKeys, useOrderRefresh } from './useOrderRefresh';

interface OrderFilter {
  title?: string;
  pageSize: number;
  shopId?: Id;
}

export const useOrders = (filter: OrderFilter) =>
  useInfiniteQuery({
    queryKey: ['orders', filter],
    queryFn: ({ pageParam }) =>
      orNull(http.post<OrderPage | undefined>(vortaPaths.ORDERS, { ...filter, pageNo: pageParam })),
    initialPageParam: 1,
    getNextPageParam: (last, pages) =>
      pages.length * 10 < (last?.total ?? 0) ? pages.length + 1 : undefined,
  });

export const useOrder = (id: Id) => {
  const client = useQueryClient();
  return useQuery({
    queryKey: ['order', id],
    queryFn: async () => {
      const order = await orNull(http.get<ShopOrder | undefined>(vortaPaths.ORDER, { params: { id } }));
      if (order) reloadOutdated(client, 'orders', { id, status: order.status });
      return order;
    },
  });
};

/** The engineer's receipt of an order, by the order's id. */
export const useGetReceiptByShopOrder = (id: Id) =>
  useQuery({
    queryKey: ['receipt', id],
    queryFn: () =>
      orNull(http.get<OrderReceipt | undefined>(vortaPaths.GET_RECEIPT_BY_SHOP_ORDER_ID, { params: { id } })),
  });

/** Why orders are closed. All callers share one entry: nobody asks for other reasons. */
export const useOrderReason = (filter: { typeList: string[] }) =>
  useQuery({
    queryKey: ['order_reason'],
    queryFn: () => orNull(http.post<OrderReason[] | undefined>(vortaPaths.ORDER_REASON, { ...filter })),
  });

/** Sends a change of an order. Unanswered, it may have been made: what is shown of the order is then loaded again. */
const useOrderChange = <Change extends object>(path: string) => {
  const refresh = useOrderRefresh();
  return useMutation({
    mutationFn: (change: Change) => http.post<unknown>(path, change),
    onError: (error) => {
      if (isUnanswered(error)) refresh(...receiptKeys);
    },
  });
};

export const useOrderReview = () =>
  useOrderChange<{ id: Id; rating: number; description: string }>(vortaPaths.REVIEW_ORDER);

export const useAcceptanceOrder = () => useOrderChange<{ shopOrderId: Id }>(vortaPaths.ACCEPTANCE_ORDER);

export const useCloseOrder = () =>
  useOrderChange<{ orderId: Id; closeReasonIds: Id[] }>(vortaPaths.CLOSE_ORDER);

/** Refuses the engineer's work; the rest of the body is the form's. */
export const useShopAcceptanceReject = () =>
  useOrderChange<{ shopOrderId: Id; reason: string; [field: string]: unknown }>(
    vortaPaths.SHOP_ACCEPTANCE_REJECT,
  );
