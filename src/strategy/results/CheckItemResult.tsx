/*
 * Shows the recorded result of a check item, without any means to change it. CheckItemResult
 * chooses the component by the item's type: self-check, patrol or validity. These read the answer
 * and the worksheet's settings from the same item and draw the judgement, remarks and pictures
 * that apply. Reasons for a failure open in popups, which for a self-check or a remark box come
 * from the answer, and for a food safety coaching visit are fetched on demand.
 */
import { Pressable, View } from 'react-native';
import { StrategyValidityStatusCN } from '@/task/vocabulary/strategyTaskEnums';
import { MediaTiles } from '@/task/worksheet/MediaTiles';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import type { CheckItemResultProps } from '../itemProps';
import { scoredName } from '../patrolItems/askScore';
import { followUpOfAnswer } from '../selfItems/followUp';
import { ValidityRow } from '../selfItems/ValidityRow';
import { isRectifiedAtOnce } from '../task/itemKinds';
import type { StrategyCheckItem } from '../task/records';
import { Chip, RemarkBox } from './parts';
import { reasonsIn, showBelowStandard, showDisqualificationReasonPopup } from './reasonPopups';

/**
 * Missing or empty text draws nothing, so callers pass a remark on without checking it.
 */
const Remark = ({ text }: { text?: string }) =>
  text ? <Text className="text-sm font-medium text-foreground">{text}</Text> : null;

function SelfItemResult({ data: { data: answer, worksheetItem = {} } }: CheckItemResultProps) {
  if (!answer) return null;
  // Without a worksheet item all of these are undefined or empty, so the item counts as not judged
  // and nothing is asked.
  const { actionType, afterActionMethod, normalButtonName = '', unqualifiedButtonName = '' } = worksheetItem;
  const isJudged = actionType === 'JUDGE';
  // What goes with either judgement is shown without one, too.
  const followUp =
    afterActionMethod === 'ALL' ? worksheetItem.afterActionType : followUpOfAnswer(worksheetItem, answer);
  // What was asked for besides a judgement. With actionType 'JUDGE', afterActionMethod 'ALL' and
  // afterActionType 'PHOTOGRAPH', this is 'PHOTOGRAPH' and the pictures show even while itemJudge
  // is undefined. An item that is not judged is asked for its actionType itself.
  const asked = isJudged ? followUp : actionType;
  const reasons = reasonsIn(answer);
  // The line of reasons shows a single one, the user's own words before the first listed. With
  // itemReason ['A'] and itemOtherReason 'B' it reads B, and a press lists A and B.
  return (
    <View className="gap-2">
      {asked === 'PHOTOGRAPH' && !!answer.itemImages?.length && (
        <>
          <MediaTiles files={answer.itemImages} />
          <Remark text={answer.itemRemark} />
        </>
      )}
      {isJudged && (
        <Chip look={answer.itemJudge ? 'pass' : answer.itemJudge === false ? 'fail' : 'none'}>
          {answer.itemJudge ? normalButtonName : unqualifiedButtonName}
        </Chip>
      )}
      {isJudged && reasons.length > 0 && (
        <Pressable
          role="button"
          className="min-h-8 justify-center active:opacity-60"
          onPress={() => showDisqualificationReasonPopup({ reasons })}
        >
          <Remark text={answer.itemOtherReason || reasons[0]} />
        </Pressable>
      )}
      {asked === 'GAP_FILLING' && <Remark text={answer.itemRemark} />}
    </View>
  );
}

/** The verdict of a patrol item, with its score where it has one. */
const Verdict = ({ data: answer, worksheetItem = {} }: StrategyCheckItem) => {
  const { type, normalButtonName = '', unqualifiedButtonName = '' } = worksheetItem;
  // Items of other types have nothing to judge and get no chip at all.
  if (type !== 'JUDGE' && type !== 'SCORE') return null;
  const { itemJudge, itemScore, hasApply } = answer ?? {};
  const name = itemJudge ? normalButtonName : unqualifiedButtonName;
  // The test for a boolean keeps an item that was not judged apart from one that failed: `false`
  // draws a failed chip, undefined draws none. A scored item without a score counts as 0, while a
  // JUDGE item passes undefined in place of a score.
  return (
    <View className="flex-row flex-wrap gap-2">
      {typeof itemJudge === 'boolean' && (
        <Chip look={itemJudge ? 'pass' : 'fail'}>
          {scoredName(name, type === 'SCORE' ? (itemScore ?? 0) : undefined)}
        </Chip>
      )}
      {hasApply !== true && <Chip look="pass">不适用</Chip>}
    </View>
  );
};

function PatrolItemResult({ data: item, taskSubType }: CheckItemResultProps) {
  const { data: answer } = item;
  // The answer's own ids come first. The item's ids step in when there is no answer or when the
  // answer leaves them undefined; a null would not be replaced.
  const { taskId = item.baseTaskId, taskItemId = item.id } = answer ?? {};
  // The note on what was put right on the spot needs an explicit `false`, so an item not yet
  // judged does not show it. The link to the audit's reasons depends on the kind of task alone,
  // whatever the judgement, and nothing is fetched until it is pressed.
  return (
    <View className="gap-2">
      <Verdict {...item} />
      {answer && <RemarkBox answer={answer} />}
      <MediaTiles files={answer?.itemImages} />
      {answer?.itemJudge === false && isRectifiedAtOnce(item) && (
        <View className="gap-2 rounded-md bg-panel px-3 py-2">
          <Text className="text-sm font-medium text-foreground">当场整改情况说明</Text>
          {answer.issueAtOnceRemark ? (
            <Text className="text-sm text-slate">{answer.issueAtOnceRemark}</Text>
          ) : null}
          <MediaTiles files={answer.issueAtOnceImages} />
        </View>
      )}
      {taskSubType === 'FOOD_SAFETY_ARRIVE_SHOP' && (
        <TextLink
          title="不合格原因"
          className="self-start"
          textClassName="underline"
          onPress={() => showBelowStandard({ taskId, taskItemId })}
        />
      )}
    </View>
  );
}

function ValidityItemResult({ data: item }: CheckItemResultProps) {
  const { worksheetItemContent, remark, data: answer, validityDetails } = item;
  // Just the status needs an answer; the content, the remark and the detail rows belong to the
  // item and show without one.
  const status = answer?.validityStatus;
  // STOCKOUT and UNSOLD are the two statuses that get a badge. A detail's picture needs both its
  // imageId and the image itself.
  return (
    <View className="gap-2">
      <Text className="text-sm font-medium text-foreground">{worksheetItemContent}</Text>
      {remark ? (
        <View className="rounded-md bg-muted px-2 py-1.5">
          <Text className="text-sm text-foreground">{remark}</Text>
        </View>
      ) : null}
      {(status === 'STOCKOUT' || status === 'UNSOLD') && (
        <View className="w-8 items-center self-start rounded-sm bg-shortage">
          <Text className="text-sm text-white">{StrategyValidityStatusCN[status]}</Text>
        </View>
      )}
      {validityDetails?.map((detail, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state, and two may be the same.
        <View key={position} className="gap-2">
          <ValidityRow detail={detail} />
          {!!detail.imageId && detail.image && <MediaTiles files={[detail.image]} />}
        </View>
      ))}
    </View>
  );
}

/**
 * The keys are the values of itemType, so a new type needs an entry here to be drawn.
 */
const results = { SELF: SelfItemResult, PATROL: PatrolItemResult, VALIDITY: ValidityItemResult };

export const CheckItemResult = (props: CheckItemResultProps) => {
  // An item without a type, or with one that has no entry, draws nothing. The choice is rendered
  // as a component and not called, so each kind may use hooks of its own.
  const Result = props.data.itemType && results[props.data.itemType];
  return Result ? <Result {...props} /> : null;
};
