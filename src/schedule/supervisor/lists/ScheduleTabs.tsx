import { useRoute } from '@react-navigation/native';
import { type ComponentType, type RefObject, useState } from 'react';
import { View } from 'react-native';
import { type HomeTaskTypeRow, homeTaskTypes } from '@/home/supervisor/homeTaskTypes';
import { mergeMessage } from '@/shell/routes/useScreenParams';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import type { ShownCounts } from '../taskCounts';
import { useTabs } from '../useTabs';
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

/** The chosen kind of tasks; each way that leads to the screen may ask for another one. */
function useKind(rows: readonly HomeTaskTypeRow[]) {
  const { params } = useRoute();
  const [choice, setChoice] = useState<{ queryType: string; params: unknown }>();
  const wanted =
    choice && choice.params === params
      ? choice.queryType
      : mergeMessage<{ queryType: string }>(params).queryType;
  const row = rows.find(({ queryType }) => queryType === wanted) ?? rows[0];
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
      <List key={kind} status={kind} isGrayUser={isGrayUser} onHandTransfer={onHandTransfer} />
      {sheet}
    </View>
  );
}

const permitted = (rows: readonly HomeTaskTypeRow[]) => rows.filter(({ permission }) => permission);

/** What is due today, by kind. */
export function TodayTask(props: ScheduleTabProps) {
  const { dayTaskTypes } = useTabs();
  const rows = props.isGrayUser ? homeTaskTypes.tacticsTodayTaskList : permitted(dayTaskTypes);
  return <KindTabs {...props} rows={rows} List={TaskItem} />;
}

/** What is still to be done, by kind. */
export function WaitTodoTask(props: ScheduleTabProps) {
  const { waitTodoTaskTypes } = useTabs();
  const rows = props.isGrayUser ? homeTaskTypes.tacticsTodoTaskList : permitted(waitTodoTaskTypes);
  return <KindTabs {...props} rows={rows} List={WaitTaskItem} />;
}
