import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { ScreenFooter } from '@/components/ScreenFooter';
import { disinfectionKeys } from '@/disinfection/disinfectionApi';
import type { DisinfectionTask } from '@/disinfection/types';
import { useShopId } from '@/shell/stores/useShopId';
import { useQueryDisinfectionInfoList } from '@/task/taskApi/taskLists';
import { useListDays } from '@/task/useListDays';
import { Button } from '@/ui/components/button/Button';
import { Empty } from '@/ui/components/empty/Empty';
import { Text } from '@/ui/components/text/Text';
import { FilterDisinfect, lastSevenDays } from './FilterDisinfect';
import { TaskEmergentItem } from './TaskEmergentItem';

const keyOf = ({ id }: DisinfectionTask, index: number) => id ?? index;

/** The shop's requests for emergency disinfections. */
export function TaskDisinfectList({ isShown }: { isShown: boolean }) {
  const navigation = useNavigation();
  const shopId = useShopId();
  const { days, choose } = useListDays(disinfectionKeys.requests, lastSevenDays);
  const [taskStatus, setTaskStatus] = useState<string>();
  const filters = { ...days, taskStatus };
  // A list that comes to the front again is loaded again.
  const enabled = useIsFocused() && isShown;
  const query = useQueryDisinfectionInfoList<DisinfectionTask>(
    [disinfectionKeys.requests, filters, shopId],
    { shopId, ...filters },
    { enabled },
  );
  const openTask = useCallback(
    ({ id: taskId }: DisinfectionTask) => navigation.navigate('CreateDisinfection', { taskId }),
    [navigation],
  );
  const renderTask = useCallback(
    (task: DisinfectionTask) => <TaskEmergentItem dataSource={task} onPress={openTask} />,
    [openTask],
  );

  return (
    <View className="flex-1 bg-page">
      <FilterDisinfect
        days={days}
        taskStatus={taskStatus}
        onChooseDays={choose}
        onChooseStatus={setTaskStatus}
      />
      <PagedList
        key={JSON.stringify([filters, shopId])}
        query={query}
        keyOf={keyOf}
        renderRow={renderTask}
        failure="任务加载失败"
        empty={<Empty text="暂无任务" />}
      />
      <ScreenFooter>
        <Button
          variant="outline"
          className="flex-1 border-primary"
          onPress={() => navigation.navigate('CreateDisinfection')}
        >
          <Text className="text-primary">发起紧急消杀任务</Text>
        </Button>
      </ScreenFooter>
    </View>
  );
}
