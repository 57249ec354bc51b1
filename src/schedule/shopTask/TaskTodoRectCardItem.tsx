/*
 * Draws one issue that the shop has to put right, with the actions its state permits. `readIssue`
 * brings the two issue shapes into one form, from which the card takes most of its text as well as
 * the answer action. `Actions` combines that answer with the study popup and the objection to an
 * AI finding. `isGrayUser` has to travel with the issue into the parts that deal with studies,
 * since it is what their requests are made with.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { useIsSubmitting } from '@/task/answering/hooks';
import { IssueFinding } from '@/task/issues/IssueFinding';
import { IssueTags } from '@/task/issues/IssueTags';
import { Button, type ButtonProps } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { FilledChip } from '../FilledChip';
import { StudyMark, useStudyProjects } from './issues/IssueStudies';
import { readIssue, type TacticsRectIssue, type TodayRectIssue } from './issues/rectIssue';
import { TodoIssueHistory } from './issues/TodoIssueHistory';

interface RectCardProps {
  data: TodayRectIssue | TacticsRectIssue;
  /** The issue is the task service's. */
  isGrayUser: boolean;
}

/**
 * `title` is taken out and drawn as the label; the remaining props, such as `disabled` and
 * `variant`, reach the button. They are spread after `size`, so a caller may override it.
 */
const Action = ({ title, ...props }: ButtonProps & { title: string }) => (
  <Button size="sm" {...props}>
    <Text className="text-sm">{title}</Text>
  </Button>
);

type ActionsProps = RectCardProps & Pick<ReturnType<typeof readIssue>, 'answerKey' | 'answer'>;

function Actions({ data, isGrayUser, answerKey, answer }: ActionsProps) {
  const navigation = useNavigation();
  // The hook runs for each card, whatever the study status, because hooks may not be called
  // conditionally. Its list is requested only when `openProjects` is called.
  const { openProjects, popup } = useStudyProjects({ issue: data, isGrayUser });
  // Keyed by the issue's own `answerKey`, so the feedback button is disabled for the answer under
  // way and not for those of other cards.
  const isAnswering = useIsSubmitting(answerKey);

  // The page receives `issueId` under the name `id`. The issue also has an `id` of its own, and
  // the two must not be mixed up.
  const object = ({ issueId: id, submitedUserName, rectifyMustUpload }: TodayRectIssue) =>
    navigation.navigate('AIIdentifyError', { type: 'AIError', id, submitedUserName, rectifyMustUpload });

  // Feedback is offered for each issue. The objection needs an AI issue still in CREATED, and the
  // studies need WAITING_COMPLETE. The popup is rendered beside its button, so it disappears too
  // once the status moves on.
  return (
    <View className="flex-row flex-wrap justify-end gap-2 pt-1">
      {data.patrolTaskTypeSub === 'AI' && data.status === 'CREATED' && (
        <Action variant="outline" title="AI识别错误" onPress={() => object(data)} />
      )}
      <Action title="整改反馈" disabled={isAnswering} onPress={() => answer(navigation)} />
      {data.studyStatus === 'WAITING_COMPLETE' && (
        <>
          <Action variant="outline" title="学习考试" onPress={openProjects} />
          {popup}
        </>
      )}
    </View>
  );
}

/** Something that the shop has to put right, with the ways to answer it. */
export const TaskTodoRectCardItem = memo(function TaskTodoRectCardItem({ data, isGrayUser }: RectCardProps) {
  const issue = readIssue(data, isGrayUser);
  // A missing status and NO_STUDY both mean that no mark is drawn. Any other status draws one, and
  // only COMPLETED shows it as done: WAITING_COMPLETE gives the mark for not learned. The `!!`
  // keeps this a boolean, as an empty string directly inside a `View` is an error in React Native.
  const hasStudy = !!data.studyStatus && data.studyStatus !== 'NO_STUDY';
  return (
    <View testID="todo-issue" className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3">
      <View className="flex-row justify-between border-b border-rule pb-2">
        <Text className="text-sm text-caption">{issue.deadline && `截止时间 ${issue.deadline}`}</Text>
        <Text className="text-sm font-medium text-danger">{issue.state}</Text>
      </View>
      <View className="flex-row items-center gap-2">
        {issue.kind.name && <FilledChip text={issue.kind.name} fill={issue.kind.color} />}
        <Text className="flex-1 font-medium" numberOfLines={1}>
          {[data.shopId, data.shopName].filter(Boolean).join(' ')}
        </Text>
      </View>
      {!!issue.task && <Text className="text-sm text-caption">{issue.task}</Text>}
      <Text className="text-sm text-caption">
        {data.worksheetName || '检查表'}/{issue.category}
      </Text>
      {(!!issue.tags?.length || hasStudy) && (
        <View className="flex-row items-center justify-between gap-2">
          <View className="flex-1">
            <IssueTags codes={issue.tags} />
          </View>
          {hasStudy && (
            <StudyMark issue={data} isGrayUser={isGrayUser} isDone={data.studyStatus === 'COMPLETED'} />
          )}
        </View>
      )}
      {!!issue.item && <Text>{issue.item}</Text>}
      {issue.needsSealing && <Text className="text-sm text-caption">需工程封堵</Text>}
      <IssueFinding issue={data} files={issue.files} />
      <TodoIssueHistory entries={issue.history} />
      {!!data.copyRecipientNames?.length && (
        <Text className="text-xs text-hint">抄送人：{data.copyRecipientNames.join(',')}</Text>
      )}
      <Actions data={data} isGrayUser={isGrayUser} answerKey={issue.answerKey} answer={issue.answer} />
    </View>
  );
});
