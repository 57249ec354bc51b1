import { useRef, useState } from 'react';
import useDebounce from '@/ui/hooks/useDebounce';
import { querySupervisorTask } from '../../supervisorApi/plans';
import { Empty } from '../Empty';
import { type PickListProps, SelectionList } from './SelectionList';
import type { PickItem } from './SelectionListItem';

/** The plans whose names match what is typed. */
export function TaskList(props: PickListProps) {
  const [items, setItems] = useState<PickItem[]>([]);
  const searchCount = useRef(0);

  const search = async (word: string) => {
    if (!word) return;
    searchCount.current += 1;
    const mine = searchCount.current;
    try {
      const plans = (await querySupervisorTask({ word })) ?? [];
      // An answer to an earlier text may come last.
      if (mine === searchCount.current) setItems(plans.map(({ id, name }) => ({ label: name, value: id })));
    } catch (error) {
      console.log('搜索任务失败', error);
    }
  };
  const searchSoon = useDebounce(search, 500, { leading: true });

  return <SelectionList {...props} items={items} onSearch={searchSoon} empty={<Empty tip="请搜索任务" />} />;
}
