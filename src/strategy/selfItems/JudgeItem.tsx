import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Sop } from '../itemHead/Sop';
import { CommonButton } from '../patrolItems/buttons';
import { itemAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { askFailureReason } from './askFailureReason';
import { followUpOfAnswer, reasonsOf } from './followUp';
import { GapFillingItem } from './GapFillingItem';
import { PhotographItem } from './PhotographItem';

interface JudgeItemProps {
  item: StrategyCheckItem;
  disabled: boolean;
}

/** A self-check item that passes or fails, with what its judgement asks for besides. */
export function JudgeItem({ item, disabled }: JudgeItemProps) {
  const { run } = useRunOnce();
  const { worksheetItem = {}, data: answer } = item;
  const { itemJudge, itemReason, itemOtherReason } = answer ?? {};
  const followUp = followUpOfAnswer(worksheetItem, answer ?? {});
  const hint = itemJudge
    ? worksheetItem.afterActionPhotoNormalMark
    : worksheetItem.afterActionPhotoUnqualifiedMark;

  const pass = () =>
    itemAnswers.change(item, (before) => ({
      ...before,
      itemJudge: true,
      itemReason: [],
      itemOtherReason: undefined,
    }));

  const fail = () =>
    run(() =>
      // A submit that was pressed in the same moment waits for the reason.
      itemAnswers.attach(
        item,
        askFailureReason(reasonsOf(worksheetItem), worksheetItem.unqualifiedMustSelectReason),
        (before, reasons) => ({ ...before, ...reasons, itemJudge: false }),
        0,
      ),
    );

  const reason = itemJudge === false && (itemOtherReason || itemReason?.join('、'));
  return (
    <View className="gap-2">
      <View className="flex-row gap-3">
        <CommonButton look="pass" isActive={itemJudge === true} disabled={disabled} onPress={pass}>
          {worksheetItem.normalButtonName ?? ''}
        </CommonButton>
        <CommonButton look="selfFail" isActive={itemJudge === false} disabled={disabled} onPress={fail}>
          {worksheetItem.unqualifiedButtonName ?? ''}
        </CommonButton>
      </View>
      {followUp === 'PHOTOGRAPH' && (
        <>
          <PhotographItem item={item} disabled={disabled} />
          {worksheetItem.afterActionPhotoMark && hint ? (
            <Text className="text-sm text-body">{hint}</Text>
          ) : null}
        </>
      )}
      {followUp === 'GAP_FILLING' && (
        <GapFillingItem
          item={item}
          disabled={disabled}
          placeholder={worksheetItem.afterActionInputBoxRemainderCopy || undefined}
        />
      )}
      {reason ? <Text className="text-sm text-body">{reason}</Text> : null}
      <Sop sopId={worksheetItem.afterActionRelationSopId} />
    </View>
  );
}
