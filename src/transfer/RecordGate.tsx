import type { ReactNode } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/ui/components/loading/Loading';

interface RecordGateProps<Data> {
  query: {
    data?: Data | null;
    isFetching: boolean;
    isError: boolean;
    refetch: () => Promise<unknown>;
  };
  /** A decision has changed the record since it was read. */
  isOutdated: boolean;
  failure: string;
  children: (record: Data) => ReactNode;
}

/** Shows a record as soon as it has been read, and again after each decision on it. */
export function RecordGate<Data>({ query, isOutdated, failure, children }: RecordGateProps<Data>) {
  const { data, isFetching, isError, refetch } = query;
  if (data && !isOutdated) return children(data);
  if (isFetching || (isOutdated && !isError)) return <Loading className="flex-1 justify-center" />;
  return <LoadFailure reason={failure} onReload={refetch} />;
}
