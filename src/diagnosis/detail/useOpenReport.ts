import { useNavigation } from '@react-navigation/native';

/** Opens a task's report: the newer one as the given mode says, the older one on a companion page. */
export function useOpenReport(isGrayUser: boolean) {
  const navigation = useNavigation();
  return (taskId: string, { page, mode }: { page: 'patrol' | 'self'; mode: object }) => {
    if (isGrayUser) navigation.navigate('PatrolTaskDetailStrategy', { taskId, ...mode });
    else
      navigation.navigate('WebView', { url: `/${page}/reportdetail?taskId=${encodeURIComponent(taskId)}` });
  };
}
