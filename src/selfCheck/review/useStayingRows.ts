import { useMemo, useState } from 'react';
import type { SelfWorksheet } from '@/task/types';
import type { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { buildReviewRows } from './reviewRows';

const nothing: ReadonlySet<string> = new Set();

/**
 * In a list of what is unfinished, rows that are done stay until the user scrolls on: nothing moves under their thumb,
 * and a wrong press can be set right.
 */
export const useStayingRows = (
  worksheet: SelfWorksheet | undefined,
  worksheetType: WorksheetType,
  isUnfinishedOnly: boolean,
) => {
  const [basis, setBasis] = useState({ worksheet, isUnfinishedOnly });
  if (basis.isUnfinishedOnly !== isUnfinishedOnly) setBasis({ worksheet, isUnfinishedOnly });
  const letGo = usePersistFn(() => {
    if (isUnfinishedOnly && basis.worksheet !== worksheet) setBasis({ worksheet, isUnfinishedOnly });
  });
  const staying = useMemo(() => {
    if (!basis.isUnfinishedOnly) return nothing;
    const rows = buildReviewRows(basis.worksheet, { worksheetType, closed: nothing, isUnfinishedOnly: true });
    return new Set(rows.map(({ key }) => key));
  }, [basis, worksheetType]);
  return { staying, letGo };
};
