import { useMemo, useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { StrategyWorksheet } from '../task/records';
import { buildDetailRows, everyCategory } from './detailRows';
import type { ItemFilter, OperateStatus } from './modes';

/** In a filtered list, rows that are done stay until the user scrolls on: nothing moves under their thumb. */
export const useStayingRows = (
  worksheet: StrategyWorksheet | undefined,
  mode: OperateStatus | undefined,
  filter: ItemFilter,
) => {
  const [basis, setBasis] = useState({ worksheet, filter });
  if (basis.filter !== filter || basis.worksheet?.id !== worksheet?.id) setBasis({ worksheet, filter });
  const letGo = usePersistFn(() => {
    if (basis.worksheet !== worksheet) setBasis({ worksheet, filter });
  });
  const staying = useMemo(() => {
    const choice = { category: everyCategory, folded: new Set<string>(), mode, filter: basis.filter };
    return new Set(buildDetailRows(basis.worksheet, choice).map(({ key }) => key));
  }, [basis, mode]);
  return { staying, letGo };
};
