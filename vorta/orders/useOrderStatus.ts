import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { vortaPaths } from '../http/vortaPaths';

interface OrderStatusItem {
  code: number;
  desc: string;
}

/** How the service calls each status of an order. */
export const useOrderStatus = () =>
  useQuery({
    queryKey: ['order_status'],
    queryFn: () => orNull(http.get<OrderStatusItem[] | undefined>(vortaPaths.ORDER_STATUS)),
  });
