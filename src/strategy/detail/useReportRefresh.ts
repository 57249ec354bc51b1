import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { strategyTodoTasksKey } from '@/task/taskApi/shopTacticsApi';
import { strategyKeys } from '../task/strategyKeys';

const reportKeys = [strategyKeys.info, strategyKeys.reviewSummary, strategyKeys.statistics];

export const useReportRefresh = () => {
  const client = useQueryClient();
  const navigation = useNavigation();
  return useMemo(() => {
    const refreshList = (key: string) => client.invalidateQueries({ queryKey: [key] });
    return {
      /** Loads again what screens show of reports, their items excepted, and the list to which the user may have left. */
      refresh: () => {
        RevocationEmit.emit('refresh');
        // Whoever is still here has that of a shop's open tasks loaded by going back there.
        const lists = navigation.isFocused() ? [] : [strategyTodoTasksKey];
        return Promise.all([...reportKeys, ...lists].map(refreshList));
      },
      refreshList,
    };
  }, [client, navigation]);
};
