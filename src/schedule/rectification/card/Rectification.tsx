import { Pressable, View } from 'react-native';
import { timeText } from '@/task/clock';
import { IssueFinding } from '@/task/issues/IssueFinding';
import { IssueTags } from '@/task/issues/IssueTags';
import type { RectificationListItem } from '@/task/issues/rectification';
import type { ServiceId } from '@/task/types';
import { SelfTaskStatusMap } from '@/task/vocabulary/taskVocabulary';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { issueStatusClasses, issueStudies } from '../issueTables';
import { IssueButtons } from './IssueButtons';
import { IssueHistory } from './IssueHistory';

interface RectificationProps extends RectificationListItem {
  /** Shows who of the shop's staff has learned what the issue asks for. */
  onShowStudy: (id: ServiceId) => unknown;
}

const Line = () => <View className="h-px bg-rule" />;

const Head = ({ expiredTime, status }: RectificationProps) => (
  <View className="flex-row items-center justify-between">
    <Text className="text-sm text-caption">截止{timeText(expiredTime, 'MM-DD HH:mm') || '-'}</Text>
    {status && (
      <Text className={cn('text-sm font-medium', issueStatusClasses[status])}>
        {SelfTaskStatusMap[status]}
      </Text>
    )}
  </View>
);

const Origin = ({ shopId, shopName, taskName, worksheetName, worksheetCategoryName }: RectificationProps) => (
  <View className="gap-1">
    <Text numberOfLines={1} className="font-medium">{`${shopId ?? ''} ${shopName ?? ''}`}</Text>
    <Text numberOfLines={1} className="text-sm text-caption">
      {taskName}
    </Text>
    <View className="flex-row items-center gap-1">
      <Icon name="table" className="size-4 fill-caption" />
      <Text numberOfLines={1} className="flex-1 text-sm text-caption">
        {`${worksheetName ?? ''}/${worksheetCategoryName ?? ''}`}
      </Text>
    </View>
  </View>
);

const StudyRow = ({ id, studyStatus, onShowStudy }: RectificationProps) => {
  const study = issueStudies[studyStatus ?? ''];
  const { isBusy, run } = useRunOnce();
  return (
    <Pressable
      role="button"
      className="min-h-11 flex-row items-center active:opacity-60"
      onPress={() => run(async () => onShowStudy(id))}
    >
      <Text className="flex-1 text-sm">学习项</Text>
      {study && <Text className={cn('text-sm', study.className)}>{study.text}</Text>}
      {isBusy ? (
        <Circular size={16} />
      ) : (
        <Icon name="chevron-small-right" className="size-4 fill-placeholder" />
      )}
    </Pressable>
  );
};

/** An issue that a shop has to put right, with what the user may do about it. */
export function Rectification(props: RectificationProps) {
  return (
    <View testID="rectification" className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3">
      <Head {...props} />
      <Line />
      <Origin {...props} />
      <Line />
      <IssueTags codes={props.accentedTermTags} />
      {props.studyStatus !== 'NO_STUDY' && <StudyRow {...props} />}
      {!!props.worksheetItemContent && (
        <Text numberOfLines={2} className="text-sm">
          {props.worksheetItemContent}
        </Text>
      )}
      <IssueFinding issue={props} files={props.issueResources} />
      <IssueHistory issue={props} />
      <IssueButtons issue={props} />
    </View>
  );
}
