import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ActionType } from '@/task/vocabulary/taskConfigEnums';
import { Text } from '@/ui/components/text/Text';
import { followUpOf } from '../answerRules';
import { StandardLinks } from '../StandardLinks';
import type { SelfCheckItem } from '../types';
import { FeedbackItem } from './FeedbackItem';
import { ItemPhotos } from './ItemPhotos';
import { JudgeButtons } from './JudgeButtons';
import { useJudgement } from './useJudgement';

const Line = ({ children }: { children: ReactNode }) => <Text className="text-sm text-body">{children}</Text>;

interface JudgeItemProps {
  schema: SelfCheckItem;
  enable: boolean;
}

/** A check item that passes or fails, with what its judgement asks for besides. */
export const JudgeItem = memo(function JudgeItem({ schema, enable }: JudgeItemProps) {
  const { judgement, reasons, otherReason, isNew, choose } = useJudgement(schema);
  const followUp = followUpOf(schema, judgement);
  const hint = judgement === 'Y' ? schema.afterActionPhoneNormalMark : schema.afterActionPhoneAbnormalMark;
  return (
    <View className="gap-2">
      <JudgeButtons
        normalButtonName={schema.normalButtonName}
        abnormalButtonName={schema.abnormalButtonName}
        enable={enable}
        value={judgement}
        onChange={choose}
      />
      {followUp === ActionType.GapFilling && (
        <FeedbackItem schema={schema} enable={enable} maxLength={150} TaskRemarkTitle="添加填空备注" />
      )}
      {followUp === ActionType.Photograph && (
        <>
          {/* A new judgement clears the photos of the one before. */}
          <ItemPhotos
            item={schema}
            images={isNew ? undefined : schema.shopCheckContent?.images}
            enable={enable}
          />
          {schema.afterActionPhoneMark && hint ? <Line>{hint}</Line> : null}
        </>
      )}
      {reasons?.map((reason) => (
        <Line key={reason}>{reason}</Line>
      ))}
      {otherReason ? <Line>{otherReason}</Line> : null}
      <StandardLinks sopId={schema.afterActionRelationSopId} scoring={schema.reportReviewStandard} />
    </View>
  );
});
