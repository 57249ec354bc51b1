import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useLayoutEffect } from 'react';
import { usePositioning } from '@/shell/location/usePositioning';
import { useRecognizeResult } from '../../expiry/useRecognizeResult';
import { querySingleShopCloseTime } from '../../taskApi/selfTasks';
import type { ServiceId } from '../types';
import { shownTask } from '../useSelfStore';

/** Readies what the parts of a task's screen rely on: the selection, the phone's place and the shop's closing time. */
export const useOpening = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const { onAuthorizationPosition } = usePositioning();

  useLayoutEffect(() => {
    const { clear, setWorksheetIndex, setTaskSheetUnionId } = useRecognizeResult.getState();
    const first = shownTask().worksheets?.[0];
    clear();
    setWorksheetIndex(0);
    setTaskSheetUnionId(`${id}$${workSheetId ?? first?.worksheetId ?? ''}`);
  }, [id, workSheetId]);

  useEffect(() => {
    onAuthorizationPosition();
  }, [onAuthorizationPosition]);

  const { data: closeTime } = useQuery({
    queryKey: ['shopCloseTime'],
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
