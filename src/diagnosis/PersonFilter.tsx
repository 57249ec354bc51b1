/*
 * Feeds the user options and their query into a searchable picker. The caller holds the chosen id,
 * where null means that nobody is picked.
 */
import { LoadedItem } from '@/task/search/LoadedItem';
import type { ServiceId } from '@/task/types';
import { useUserOptions } from './diagnosisApi';

interface PersonFilterProps {
  value?: ServiceId | null;
  onChange: (userId: ServiceId | null) => void;
}

/** Narrows a list down to one person. */
export function PersonFilter(props: PersonFilterProps) {
  const { options, query } = useUserOptions();
  return <LoadedItem {...props} search placeholder="全部人员" query={query} options={options} />;
}
