import { useMemo, useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/**
 * In a filtered list, rows that are done stay until the user scrolls on: nothing moves under their thumb, and a wrong
 * press can be set right. `rowsOf` gives the rows of a worksheet as the filter has them; with another `list` they
 * begin anew.
 */
export const useStayingRows = <Worksheet>(
  worksheet: Worksheet,
  list: string,
  rowsOf: (worksheet: Worksheet) => { key: string }[],
) => {
  const [basis, setBasis] = useState({ worksheet, list });
  if (basis.list !== list) setBasis({ worksheet, list });
  const letGo = usePersistFn(() => {
    if (basis.worksheet !== worksheet) setBasis({ worksheet, list });
  });
  const staying = useMemo(() => new Set(rowsOf(basis.worksheet).map(({ key }) => key)), [basis, rowsOf]);
  return { staying, letGo };
};
