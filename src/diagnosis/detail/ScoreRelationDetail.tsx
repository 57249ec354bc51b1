import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type SimpleTask, useQuerySimple } from '../diagnosisApi';
import { DiagnosticTypeEnum } from '../diagnosisEnums';
import type { IndicatorEntry } from './categoryGroups';
import { Popup, type ReadingPopupHandle } from './Popup';
import { useOpenReport } from './useOpenReport';
import { FoodSafeDescMap, verdictOf, viewLinkTextMap } from './verdicts';

interface LinkProps {
  text: string;
  onPress: () => void;
}

const Link = ({ text, onPress }: LinkProps) => (
  <Pressable role="link" hitSlop={6} className="py-1 active:opacity-60" onPress={onPress}>
    <Text className="text-xs text-rust underline">{text}</Text>
  </Pressable>
);

interface ScoreRelationDetailProps {
  entry: IndicatorEntry;
  isGrayUser: boolean;
}

/** Why an indicator has its score, with the way to the evidence. */
export function ScoreRelationDetail({ entry, isGrayUser }: ScoreRelationDetailProps) {
  const { diagnosticType = '', additionalInfoIsNullObj, tasks, reports } = entry;
  const popup = useRef<ReadingPopupHandle>(null);
  const openReport = useOpenReport(isGrayUser);
  const audits = diagnosticType === DiagnosticTypeEnum.食安稽核 ? FoodSafeDescMap(entry) : [];
  const link = viewLinkTextMap[diagnosticType];
  const isUnfinished = diagnosticType === DiagnosticTypeEnum.自检执行率;
  const handleView = () => {
    const taskId = isUnfinished ? tasks : reports;
    if (!taskId) return;
    popup.current?.onOpen({
      title: isUnfinished ? '未完成任务明细' : '不合格报告',
      children: (
        <SimpleTasks
          taskId={taskId}
          isGrayUser={isGrayUser}
          onOpenReport={
            isUnfinished
              ? undefined
              : (id) => {
                  openReport(id, { page: 'self', mode: { isPreview: true } });
                  popup.current?.onClose();
                }
          }
        />
      ),
    });
  };
  return (
    <View>
      <Text className="text-xs text-caption">{verdictOf(entry)}</Text>
      {!additionalInfoIsNullObj &&
        audits.map(({ taskId, text }) => (
          <Link
            key={taskId}
            text={text}
            onPress={() => openReport(taskId, { page: 'patrol', mode: { readonly: true } })}
          />
        ))}
      {link && !additionalInfoIsNullObj && (tasks || reports) ? (
        <>
          <Link text={link} onPress={handleView} />
          <Popup ref={popup} />
        </>
      ) : null}
    </View>
  );
}

interface SimpleTasksProps {
  taskId: unknown;
  isGrayUser: boolean;
  onOpenReport?: (id: string) => void;
}

/** The tasks behind an indicator. */
function SimpleTasks({ taskId, isGrayUser, onOpenReport }: SimpleTasksProps) {
  const { run } = useRunOnce();
  const { data, isFetching, isError, refetch } = useQuerySimple({
    queryKey: ['Simple', taskId, isGrayUser],
    params: { taskId },
    isGrayUser,
  });
  if (!data?.length) {
    if (isFetching) return <Loading className="justify-center py-10" />;
    return isError ? <LoadFailure reason="任务加载失败" onReload={refetch} /> : <LibraryEmpty />;
  }
  const row = ({ taskName = '', taskDate = '' }: SimpleTask) => `${taskName} （${taskDate}）`;
  return data.map((task) =>
    onOpenReport ? (
      <Pressable
        key={task.id}
        role="button"
        className="min-h-11 flex-row items-center justify-between gap-3 active:opacity-60"
        onPress={() => run(async () => onOpenReport(String(task.id)))}
      >
        <Text className="flex-1 text-sm">{row(task)}</Text>
        <Icon name="chevron-small-right" className="size-4" />
      </Pressable>
    ) : (
      <Text key={task.id} className="py-2 text-sm">
        {row(task)}
      </Text>
    ),
  );
}
