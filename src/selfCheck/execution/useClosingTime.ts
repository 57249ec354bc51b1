import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useShopId } from '@/shell/stores/useShopId';
import { querySingleShopCloseTime } from '@/task/taskApi/selfTasks';
import { useRecognizeResult } from '../expiry/useRecognizeResult';

/** Notes when the shop closes today, by which scanned products are measured. */
export const useClosingTime = () => {
  const shopId = useShopId();
  const { data: closeTime } = useQuery({
    queryKey: ['shopCloseTime', shopId],
    enabled: !!shopId,
    queryFn: async () => (await querySingleShopCloseTime()) ?? '',
    gcTime: 0,
  });
  // Also when the user is back from another task, which has taken it along.
  useFocusEffect(
    useCallback(() => {
      if (closeTime && /^\d{2}:\d{2}$/.test(closeTime))
        useRecognizeResult.getState().setCloseTimes(closeTime);
    }, [closeTime]),
  );
};
