/*
 * Loads the people in one request and leaves the searching to `LoadedSelectionList`, which gets
 * the typed text after a debounce.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import useDebounce from '@/ui/hooks/useDebounce';
import { querySupervisorUserList } from '../../supervisorApi/plans';
import { LoadedSelectionList } from './LoadedSelectionList';
import type { PickListProps } from './SelectionList';
import type { PickItem } from './SelectionListItem';

const loadPeople = async (): Promise<PickItem[]> => {
  const { data } = await querySupervisorUserList();
  // An answer without `result` gives an empty list, not an error.
  return (data.result ?? []).map(({ nickname, userId }) => ({ label: nickname, value: userId }));
};

/** The people under the user, who may have made a plan. */
export function InspectorList(props: PickListProps) {
  const [text, setText] = useState('');
  const query = useQuery({
    queryKey: ['supervisorUserList'],
    queryFn: loadPeople,
    staleTime: 0,
  });
  const searchSoon = useDebounce(
    (typed: string) => {
      setText(typed);
      // Emptying the search asks for the people again; any other text only filters those already
      // loaded.
      if (!typed) query.refetch();
    },
    500,
    { leading: true },
  );
  return <LoadedSelectionList {...props} query={query} text={text} onSearch={searchSoon} />;
}
