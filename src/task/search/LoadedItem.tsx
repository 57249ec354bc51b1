import type { UseQueryResult } from '@tanstack/react-query';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import type { DropdownItemProps } from '@/ui/components/dropdown/options/DropdownItem';
import type { TreeValue } from '@/ui/components/tree/treeOption';

interface LoadedItemProps<Value extends TreeValue> extends DropdownItemProps<Value> {
  /** Gives the options. */
  query: Pick<UseQueryResult, 'isLoading' | 'isLoadingError' | 'isFetching' | 'refetch'>;
}

/** A filter by one of what the service knows. A press asks again for options that could not be loaded. */
export const LoadedItem = <Value extends TreeValue>({
  query: { isLoading, isLoadingError, isFetching, refetch },
  ...title
}: LoadedItemProps<Value>) =>
  isLoadingError && !isFetching ? (
    <Dropdown.Text title={title.placeholder} onPress={() => refetch()} />
  ) : (
    <Dropdown.Item {...title} cancellable loading={isLoading || isLoadingError} />
  );
