import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { useShopId } from '@/shell/stores/useShopId';
import { pageAddress } from '@/shell/webView/pageAddress';
import { WebView } from '@/shell/webView/WebView';
import { rectificationCountsKey } from '@/task/taskApi/rectificationSteps';
import { useClient } from '@/ui/hooks/useClient';

interface WebListProps {
  /** Whether the list's tab is the chosen one. */
  isShown: boolean;
  /** The title of the screen. */
  screenTitle: string;
}

/** The shop's routine tasks, a page that is loaded anew whenever it comes to the front. */
export function TaskNormalList({ isShown, screenTitle }: WebListProps) {
  const isFocused = useIsFocused();
  return (
    <View className="flex-1">
      {isShown && isFocused && <WebView url={pageAddress({ url: 'tasks/list' })} screenTitle={screenTitle} />}
    </View>
  );
}

/** The shop's rectifications, a page that stays as it is behind the other tabs. */
export function TaskRectifyList({ isShown, screenTitle }: WebListProps) {
  const shopId = useShopId() ?? '';
  const { invalidateQueries } = useClient();
  return (
    <WebView
      url={pageAddress({ url: '/tasks/pollingAbarbeitung/paTaskList/shop', shopId })}
      screenTitle={screenTitle}
      isShown={isShown}
      onCallback={({ action }) => {
        if (action === 'refreshRectificationTaskList') invalidateQueries([rectificationCountsKey]);
      }}
    />
  );
}
