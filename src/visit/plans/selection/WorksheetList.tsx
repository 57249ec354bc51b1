import { useMemo, useState } from 'react';
import { useDisinfectionPermission } from '@/shell/roles/permissionHooks';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useQuerySupervisorWorksheetList } from '../../supervisorApi/plans';
import { filterSheetList } from './filterSheetList';
import { LoadedSelectionList } from './LoadedSelectionList';
import type { PickListProps } from './SelectionList';

interface WorksheetListProps extends PickListProps {
  isDisinfectionPlanType?: boolean;
}

/** The worksheets in use: those of disinfections for their companies and where the caller says so, else of patrols. */
export function WorksheetList({ isDisinfectionPlanType, ...props }: WorksheetListProps) {
  const isCompany = useDisinfectionPermission();
  const planType = isCompany || isDisinfectionPlanType ? 'DISINFECTION' : 'PATROL';
  const [text, setText] = useState('');
  const { data, ...query } = useQuerySupervisorWorksheetList({
    queryKey: ['querySupervisorWorksheetList', planType],
    params: { labelIds: [], planType, sheetName: '' },
  });
  const items = useMemo(() => data && filterSheetList(data), [data]);
  const searchSoon = useDebounce(setText, 500, lastOfBurst);
  return (
    <LoadedSelectionList {...props} query={{ ...query, data: items }} text={text} onSearch={searchSoon} />
  );
}
