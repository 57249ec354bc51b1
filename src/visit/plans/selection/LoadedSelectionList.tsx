/*
 * Filters loaded items by the search text and hands them to `SelectionList`, together with what to
 * show when none are left. The caller owns the query and the text; `onSearch` passes through with
 * the other props.
 */
import { useMemo } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/ui/components/loading/Loading';
import { Empty } from '../Empty';
import { type PickListProps, SelectionList } from './SelectionList';
import type { PickItem } from './SelectionListItem';

interface LoadedSelectionListProps extends PickListProps {
  query: { data?: PickItem[]; isLoading: boolean; isLoadingError: boolean; refetch: () => unknown };
  /** What the labels have to contain. */
  text: string;
  onSearch: (text: string) => void;
}

/**
 * Loading and a failed first load are checked first, so neither passes for an empty list. What
 * remains also covers a search without a match.
 */
const standIn = ({ isLoading, isLoadingError, refetch }: LoadedSelectionListProps['query']) => {
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  if (isLoadingError) return <LoadFailure reason="加载失败" onReload={refetch} />;
  return <Empty tip="暂无数据" />;
};

/** Picks from a list that is loaded whole and searched on the phone. */
export function LoadedSelectionList({ query, text, ...props }: LoadedSelectionListProps) {
  const { data } = query;
  // An empty text is contained in every label, so it shows all items except those without a label,
  // which are dropped.
  const items = useMemo(() => (data ?? []).filter(({ label }) => label?.includes(text)), [data, text]);
  return <SelectionList {...props} items={items} empty={standIn(query)} />;
}
