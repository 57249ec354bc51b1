/*
 * Picks the controls by the item's actionType and hands each of them the whole item as its schema,
 * along with whether it may be answered.
 */
import type { SelfCheckItem } from '@/task/types';
import { ActionType } from '@/task/vocabulary/taskConfigEnums';
import { Text } from '@/ui/components/text/Text';
import { CameraItem } from '../controls/CameraItem';
import { FeedbackItem } from '../controls/FeedbackItem';
import { JudgeItem } from '../controls/JudgeItem';

interface GivenAnswerProps {
  item: SelfCheckItem;
  enable: boolean;
}

/** The controls for the kind of answer that a check item asks for. */
export function GivenAnswer({ item, enable }: GivenAnswerProps) {
  switch (item.actionType) {
    case ActionType.Judge:
      return <JudgeItem schema={item} enable={enable} />;
    case ActionType.Photograph:
      return (
        <>
          <CameraItem schema={item} enable={enable} />
          {item.photoRemark ? (
            <Text className="text-sm text-muted-foreground">{item.photoRemark}</Text>
          ) : null}
          <FeedbackItem schema={item} enable={enable} maxLength={30} />
        </>
      );
    // Here the text is the answer itself and may have 150 characters, against 30 for the remark
    // beside a photo.
    case ActionType.GapFilling:
      return <FeedbackItem schema={item} enable={enable} maxLength={150} TaskRemarkTitle="添加填空备注" />;
    // For another kind nothing is drawn, so CheckItem shows the item without controls.
    default:
      return null;
  }
}
