import { type ComponentType, type RefObject, useState } from 'react';
import { View } from 'react-native';
import type { HomeTaskTypeRow } from '@/home/supervisor/homeTaskTypes';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Sight } from '@/ui/components/tabs/Sight';
import type { ShownCounts } from '../taskCounts';
import { useScheduleRows, useWantedKind } from '../useTabs';
import { TaskItem, type TaskListProps } from './TaskItem';
import { useTransferChoice } from './useTransferChoice';
import { WaitTaskItem } from './WaitTaskItem';

interface ScheduleTabProps {
  taskCountSum?: ShownCounts;
  /** Asks for the reason of a transfer. */
  popupRef: RefObject<PopupHandle | null>;
  /** The tasks come from the task service. */
  isGrayUser?: boolean;
}

interface KindTabsProps extends ScheduleTabProps {
  rows: readonly HomeTaskTypeRow[];
  List: ComponentType<TaskListProps>;
}

/** The chosen kind of tasks, until the user is led here for another one. */
function useKind(rows: readonly HomeTaskTypeRow[]) {
  const { params, wanted } = useWantedKind();
  const [choice, setChoice] = useState<{ queryType: string; params: unknown }>();
  const asked = choice && choice.params === params ? choice.queryType : wanted;
  const row = rows.find(({ queryType }) => queryType === asked) ?? rows[0];
  return {
    kind: row?.queryType,
    chooseKind: (queryType: string) => setChoice({ queryType, params }),
  };
}

/** A tab for each kind of tasks, with its count, over the list of the chosen one. */
function KindTabs({ rows, List, taskCountSum, popupRef, isGrayUser = false }: KindTabsProps) {
  const { kind, chooseKind } = useKind(rows);
  const { onHandTransfer, sheet } = useTransferChoice(popupRef);
  if (!kind) return null;
  return (
    <View className="flex-1">
      <LibraryTabs
        tabAlign="left"
        textClassName="text-sm"
        textActiveClassName="text-sm"
        activeKey={kind}
        onChange={chooseKind}
      >
        {rows.map(({ title, field = '', queryType }) => (
          <LibraryTabs.TabPane
            key={queryType}
            tab={queryType === 'ALL' ? title : `${title} (${taskCountSum?.[field] || 0})`}
          />
        ))}
      </LibraryTabs>
      <Sight key={kind}>
        <List status={kind} isGrayUser={isGrayUser} onHandTransfer={onHandTransfer} />
      </Sight>
      {sheet}
    </View>
  );
}

/** What is due today, by kind. */
export function TodayTask(props: ScheduleTabProps) {
  const { strategyDay, day } = useScheduleRows();
  return <KindTabs {...props} rows={props.isGrayUser ? strategyDay : day} List={TaskItem} />;
}

/** What is still to be done, by kind. */
export function WaitTodoTask(props: ScheduleTabProps) {
  const { strategyWaiting, waiting } = useScheduleRows();
  return <KindTabs {...props} rows={props.isGrayUser ? strategyWaiting : waiting} List={WaitTaskItem} />;
}
