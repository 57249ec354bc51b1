import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { loadMissing } from '@/task/answering/takeAnswers';
import type { ServiceId } from '@/task/types';
import { strategyKeys } from '../task/strategyKeys';
import { findWorksheet } from '../task/useStrategyWorksheetsStore';

/**
 * Before the user is asked for what a worksheet lacks: loads what colleagues have given to the task, and answers whether
 * they have submitted the worksheet. Needs the screen still then.
 */
export const useSubmittedMeanwhile = () => {
  const navigation = useNavigation();
  const client = useQueryClient();
  return async (worksheetId: ServiceId) => {
    const load = () => client.refetchQueries({ queryKey: [strategyKeys.worksheets] });
    await loadMissing(load, { isOnScreen: navigation.isFocused, failure: '检查表没有提交' });
    return findWorksheet(worksheetId)?.selfStatus === 'SUBMITTED';
  };
};
