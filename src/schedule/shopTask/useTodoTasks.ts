import { useAuth } from '@/shell/stores/useAuth';
import { useQueryTaskList } from '@/task/taskApi/taskLists';

/** The shop's open tasks, one answer for all lists that show them. */
export const useTodoTasks = () => {
  const hasShop = useAuth((state) => !!state.currentShopInfo?.shopId);
  return useQueryTaskList({
    enabled: hasShop,
    // Another list that is shown for the first time finds the answer there.
    refetchOnMount: false,
  });
};
