import { memo } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import { TextLink } from '@/ui/components/textLink/TextLink';
import type { CheckItemProps, PatrolEditorProps } from '../itemProps';
import { PatrolJudgeItem } from '../patrolItems/PatrolJudgeItem';
import { PatrolScoreItem } from '../patrolItems/PatrolScoreItem';
import { showBelowStandard } from '../results/reasonPopups';
import { itemAnswers, stockAnswers } from '../task/answers';
import { kindOf, kinds } from '../task/itemKinds';
import type { CheckItemAnswer, StrategyCheckItem } from '../task/records';
import { GapFillingItem } from './GapFillingItem';
import { JudgeItem } from './JudgeItem';
import { PhotographItem } from './PhotographItem';
import { StockChoice } from './StockChoice';
import { ValidityItem } from './ValidityItem';

const noIssue: CheckItemAnswer['issueConfigDTO'] = {
  issueType: undefined,
  loopRectifyType: undefined,
  isLoopRectify: undefined,
  loopEndTime: undefined,
};

/** What the events of a patrol editor do with the answer. */
const patrolEvents = (item: StrategyCheckItem): PatrolEditorProps => {
  const save = (by: (answer: CheckItemAnswer) => CheckItemAnswer) => void itemAnswers.change(item, by);
  return {
    data: item,
    onInappropriate: () => save(() => ({ hasApply: false })),
    onDisqualified: (change) =>
      save((answer) => ({ ...answer, ...change, hasApply: true, itemJudge: false })),
    onQualified: (change) =>
      save((answer) => ({
        ...answer,
        ...change,
        hasApply: true,
        itemJudge: true,
        itemReason: undefined,
        itemOtherReason: undefined,
        issueConfigDTO: noIssue,
      })),
    onRectify: (change) => save((answer) => ({ ...answer, ...change })),
  };
};

function Editor({ data, disabled = false, taskSubType }: CheckItemProps) {
  const { worksheetItem } = data;
  const kind = kindOf(data);
  switch (kind) {
    case kinds.selfPhoto:
      return <PhotographItem item={data} disabled={disabled} remark={worksheetItem?.photoRemark} />;
    case kinds.selfText:
      return (
        <GapFillingItem
          item={data}
          disabled={disabled}
          placeholder={worksheetItem?.fillRemark || undefined}
        />
      );
    case kinds.selfJudge:
      return <JudgeItem item={data} disabled={disabled} />;
    case kinds.expiry:
      return <ValidityItem item={data} disabled={disabled} />;
    case kinds.patrolJudge:
    case kinds.patrolScore: {
      const PatrolItem = kind === kinds.patrolJudge ? PatrolJudgeItem : PatrolScoreItem;
      const { baseTaskId: taskId, id: taskItemId } = data;
      return (
        <>
          <PatrolItem {...patrolEvents(data)} />
          {taskSubType === 'FOOD_SAFETY_ARRIVE_SHOP' && (
            <TextLink
              title="不合格原因"
              className="self-start"
              textClassName="underline"
              onPress={() => showBelowStandard({ taskId, taskItemId })}
            />
          )}
        </>
      );
    }
    default:
      return null;
  }
}

export const CheckItem = memo(function CheckItem(props: CheckItemProps) {
  const { data, isValidity } = props;
  return (
    <View>
      {!(isValidity && data.itemType === 'VALIDITY') && (
        <>
          <Editor {...props} />
          <UnsavedMark answers={itemAnswers} id={data.id} />
        </>
      )}
      {isValidity && (
        <>
          <StockChoice item={data} />
          <UnsavedMark answers={stockAnswers} id={data.id} />
        </>
      )}
    </View>
  );
});
