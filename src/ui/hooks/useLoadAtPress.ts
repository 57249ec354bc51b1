import type { UseQueryResult } from '@tanstack/react-query';
import { useInSight } from '../components/tabs/Sight';
import { withLoading } from '../components/toastOverlay/toastOverlay';
import { useOwnScreen } from './useOwnScreen';

/**
 * Gives a press what it needs of a query, which is loaded first where it has not come yet. Answers undefined when the
 * user has gone on meanwhile: what was to open then stays closed.
 */
export const useLoadAtPress = <Data>({ data, refetch }: Pick<UseQueryResult<Data>, 'data' | 'refetch'>) => {
  const isInSight = useInSight();
  const ownScreen = useOwnScreen();
  return async () => {
    if (data !== undefined) return data;
    const load = () => refetch({ throwOnError: true, cancelRefetch: false });
    const loaded = await withLoading('加载中', load, { screen: ownScreen() });
    return isInSight() ? loaded.data : undefined;
  };
};
