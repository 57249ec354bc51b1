import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Sop } from '../itemHead/Sop';
import { itemAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { askReason } from './askReason';
import { followUpOf, reasonsOf } from './followUp';
import { GapFillingItem } from './GapFillingItem';
import { PhotographItem } from './PhotographItem';

interface ChoiceProps {
  title?: string;
  /** The look when it is chosen. */
  chosen: string | false;
  disabled: boolean;
  onPress: () => void;
}

const Choice = ({ title, chosen, disabled, onPress }: ChoiceProps) => (
  <Pressable
    role="checkbox"
    aria-checked={!!chosen}
    aria-disabled={disabled}
    aria-label={title}
    disabled={disabled}
    className={cn(
      'min-h-11 flex-1 items-center justify-center rounded-md border border-line bg-white px-2 py-1 active:opacity-80',
      chosen,
      // The answer of a finished check is still to be read.
      disabled && !chosen && 'opacity-50',
    )}
    onPress={onPress}
  >
    <Text className={cn('text-sm text-body', chosen && 'text-white')}>{title}</Text>
  </Pressable>
);

interface JudgeItemProps {
  item: StrategyCheckItem;
  disabled: boolean;
}

/** A self-check item that passes or fails, with what its judgement asks for besides. */
export function JudgeItem({ item, disabled }: JudgeItemProps) {
  const { run } = useRunOnce();
  const { worksheetItem = {}, data: answer } = item;
  const { itemJudge, itemReason, itemOtherReason } = answer ?? {};
  const followUp = followUpOf(worksheetItem, answer ?? {});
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
        askReason(reasonsOf(worksheetItem), worksheetItem.unqualifiedMustSelectReason),
        (before, reasons) => ({ ...before, ...reasons, itemJudge: false }),
        0,
      ),
    );

  const reason = itemJudge === false && (itemOtherReason || itemReason?.join('、'));
  return (
    <View className="gap-2">
      <View className="flex-row gap-3">
        <Choice
          title={worksheetItem.normalButtonName}
          chosen={itemJudge === true && 'border-primary bg-primary'}
          disabled={disabled}
          onPress={pass}
        />
        <Choice
          title={worksheetItem.unqualifiedButtonName}
          chosen={itemJudge === false && 'border-danger bg-danger'}
          disabled={disabled}
          onPress={fail}
        />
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
