import type { ReactNode } from 'react';
import { Loading } from '@/ui/components/loading/Loading';
import { LoadFailure } from './LoadFailure';

interface RecordGateProps<Data> {
  query: {
    data?: Data | null;
    isFetching: boolean;
    /** Off: what it needs to ask is missing. */
    isEnabled: boolean;
    refetch: () => Promise<unknown>;
  };
  failure: string;
  children: (record: Data) => ReactNode;
}

/** Shows a record as soon as it has been read, and while it is read again unseen. */
export function RecordGate<Data>({ query, failure, children }: RecordGateProps<Data>) {
  const { data, isFetching, isEnabled, refetch } = query;
  if (data) return children(data);
  if (isFetching) return <Loading className="flex-1 justify-center" />;
  return <LoadFailure reason={failure} onReload={isEnabled ? refetch : undefined} />;
}
