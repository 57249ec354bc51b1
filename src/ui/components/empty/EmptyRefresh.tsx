import { ScrollView, type ScrollViewProps } from 'react-native';
import { Empty } from './Empty';

/** An empty list that can still be pulled down to load again. */
export const EmptyRefresh = ({ text = '暂无数据', ...scroll }: ScrollViewProps & { text?: string }) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    contentContainerClassName="grow items-center justify-center"
    {...scroll}
  >
    <Empty text={text} />
  </ScrollView>
);
