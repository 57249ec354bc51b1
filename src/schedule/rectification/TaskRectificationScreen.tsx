import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, View } from 'react-native';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useGray } from '@/shell/stores/useGray';
import { useShopId } from '@/shell/stores/useShopId';
import { countText } from '@/task/countText';
import { rectificationCountsKey } from '@/task/taskApi/rectificationSteps';
import {
  countedTime,
  strategyRectificationCountsKey,
  useNewQueryReactTaskCount,
  useQueryReactTaskCount,
} from '@/task/taskApi/rectifications';
import { ListItem } from '@/ui/components/card/ListItem';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { olderKinds, strategyKinds } from './issueKinds';

interface KindRowProps {
  label: string;
  count?: number;
  onPress: () => void;
}

const KindRow = ({ label, count, onPress }: KindRowProps) => (
  <Pressable role="button" className="active:opacity-60" onPress={onPress}>
    <ListItem count={countText(count)} countColor="#0928BB" division>
      <Text className="flex-1 text-sm">{label}</Text>
    </ListItem>
  </Pressable>
);

/** The kinds of rectifications, each with its count and the way to its list. */
export function TaskRectificationScreen() {
  const navigation = useNavigation();
  const { roleCategory } = useScreenParams<'TaskRectification'>();
  const shopId = useShopId();
  const isGrayUser = useGray((state) => state.isGrayUser);
  const enabled = !!shopId;
  const older = useQueryReactTaskCount({
    queryKey: [rectificationCountsKey, shopId, roleCategory],
    params: { shopId, roleCategory },
    enabled,
  });
  const strategy = useNewQueryReactTaskCount({
    queryKey: [strategyRectificationCountsKey, shopId],
    params: countedTime,
    enabled,
  });
  // The older lists are web pages, which do not tell what has changed on them; an issue may count in both.
  useRefetchOnFocus(older, enabled);
  useRefetchOnFocus(strategy, enabled);
  if (older.isLoading || strategy.isLoading) return <Loading className="flex-1 justify-center bg-page" />;

  const olderCounts = older.data?.data.data;
  const strategyCounts = strategy.data?.data.data;
  return (
    <ScrollView className="flex-1 bg-page" contentContainerClassName="p-3">
      <View className="rounded-xl bg-white px-3">
        {olderKinds.map(({ label, count, url }) => (
          <KindRow
            key={label}
            label={label}
            count={olderCounts?.[count]}
            onPress={() =>
              url
                ? navigation.navigate('WebView', { url })
                : navigation.navigate('RectificationFeedBack', { type: 'allIssueCorpPage' })
            }
          />
        ))}
        {isGrayUser &&
          strategyKinds.map(({ label, count, taskSubType }) => (
            <KindRow
              key={label}
              label={label}
              count={strategyCounts?.[count]}
              onPress={() => navigation.navigate('RectificationTask', { taskSubType })}
            />
          ))}
      </View>
    </ScrollView>
  );
}
