import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';

/** What shows whether the shop has accepted a repair, besides its order. */
export const receiptKeys = ['receipt', 'list_audit_process', 'audit_list'];

/** Has the screens beneath load an order again, with whatever else has changed. */
export const useOrderRefresh = () => {
  const client = useQueryClient();
  return useCallback(
    (...others: string[]) => {
      for (const key of ['order', 'orders', 'order_progress', ...others])
        void client.invalidateQueries({ queryKey: [key] });
    },
    [client],
  );
};
