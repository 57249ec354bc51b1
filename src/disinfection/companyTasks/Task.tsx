/*
 * Holds what the three tabs share: the open tab, the filter, the days and the handle of the
 * suspension sheet. TypeFilter changes filter and days through change and choose, and the lists
 * read them from their props. The picked shop goes another way, through useTaskStore, which
 * outlives this screen and so has to be cleared here.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { useTaskStore } from '@/task/shopStores/shopStores';
import { useListDays } from '@/task/useListDays';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { disinfectionKeys } from '../disinfectionApi';
import { TaskTabEnum } from '../disinfectionEnums';
import { TodoRectified } from '../issues/TodoRectified';
import { SuspendTaskPopup } from '../task/SuspendTaskPopup';
import { TaskList } from './TaskList';
import { TypeFilter } from './TypeFilter';
import { initialTaskFilter, nearDays, type TaskFilter } from './taskFilter';

/**
 * Follows the numbers 0, 1, 2 of the enum and the order of the children of Tabs; all three must
 * stay in step. TaskTabEnum[each] turns a number back into its label.
 */
const tabs = [TaskTabEnum.待办任务, TaskTabEnum.待办整改, TaskTabEnum.任务中心];

/**
 * Reads the store outside of rendering, so it can be the cleanup of the focus effect, which runs
 * on blur and on unmount, as well as a plain step of turnTo.
 */
const clearShop = () => useTaskStore.getState().setShopInfo(null);

/** The work of a disinfection company: open tasks, rectifications to audit, and all of its tasks. */
function CompanyTasks() {
  const { top } = useInsets();
  const [tab, setTab] = useState(TaskTabEnum.待办任务);
  const [held, setHeld] = useState(initialTaskFilter);
  const { days, choose } = useListDays(disinfectionKeys.allTasks, nearDays);
  // TaskList memoises on the identity of its filters, so a new object is made only when the filter
  // or the days change.
  const filters = useMemo(() => ({ ...held, ...days }), [held, days]);
  const suspension = useRef<PopupHandle>(null);
  // A shop that is picked now is kept after the screen has lost the focus.
  useFocusEffect(useCallback(() => clearShop, []));

  const turnTo = (next: TaskTabEnum) => {
    // Without this a report of the tab that is already open would wipe the filter, the days and
    // the shop.
    if (next === tab) return;
    clearShop();
    setHeld(initialTaskFilter);
    choose();
    setTab(next);
  };
  // Merges, so a chip passes just its own field. A field passed as undefined overwrites the old
  // value and thereby lifts that filter.
  const change = (next: Partial<TaskFilter>) => setHeld((now) => ({ ...now, ...next }));
  const list = { activeTabKey: tab, popupRef: suspension };
  return (
    <View className="flex-1 bg-page">
      <View className="bg-white" style={{ paddingTop: top }}>
        <Text className="py-3 text-center text-lg font-medium">任务</Text>
      </View>
      <Tabs
        className="bg-white"
        disableScrollEnabled
        tabs={tabs.map((each) => TaskTabEnum[each])}
        onTabChange={turnTo}
        extra={
          tab !== TaskTabEnum.待办整改 && (
            <TypeFilter
              key={tab}
              filters={filters}
              activeTabKey={tab}
              setFilters={change}
              onChooseDays={choose}
            />
          )
        }
      >
        {/* Open tasks are asked for whenever they are expected. */}
        <TaskList tab={TaskTabEnum.待办任务} filters={held} {...list} />
        <TodoRectified activeTabKey={tab} />
        <TaskList tab={TaskTabEnum.任务中心} filters={filters} {...list} />
      </Tabs>
      <SuspendTaskPopup popupRef={suspension} />
    </View>
  );
}

export const Task = WrapAuthorization(CompanyTasks, '$app$disinfection$task', true);
