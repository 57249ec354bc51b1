import { useMemo } from 'react';
import type { StrategyWorksheet } from '../task/records';
import { verifyOverdue } from './modes';

/** Whether the time for a review was over when its worksheet was turned to: who is at work on it may finish. */
export const useIsOverdue = ({ id, reviewExpiredTime }: Partial<StrategyWorksheet> = {}) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is measured anew with each worksheet.
  useMemo(() => verifyOverdue(reviewExpiredTime), [id, reviewExpiredTime]);
