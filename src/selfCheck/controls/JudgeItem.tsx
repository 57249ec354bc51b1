/*
 * Lets the user pass or fail a check item and shows what that judgement calls for: a text, photos
 * or reasons. A press is saved at once, and a failing judgement then opens a sheet whose reason is
 * saved in a second update. Everything shown is derived from `schema`, so the row holds no
 * judgement of its own. The only thing remembered between presses is the time of the last change.
 */
import { noop } from 'es-toolkit';
import { memo, type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { SelfCheckItem } from '@/task/types';
import { ActionType } from '@/task/vocabulary/taskConfigEnums';
import { StandardLinks } from '@/task/worksheet/StandardLinks';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { type Choice, choiceOf, followUpOf } from '../answerRules';
import { selfAnswers } from '../selfAnswers';
import { useTaskRender } from '../useTaskRender';
import { FeedbackItem } from './FeedbackItem';
import { ItemPhotos } from './ItemPhotos';
import { JudgeButtons } from './JudgeButtons';
import { askReason } from './reasonSheets';

/** Two taps within this many ms are one. */
const doubleTap = 300;

/** Judges an item; the user is asked why it fails. */
const useChoice = (item: SelfCheckItem) => {
  const { triggerUpdate } = useTaskRender();
  // A ref, because the time must survive renders without causing one. Starting at 0, it never
  // blocks the first press.
  const lastChange = useRef(0);

  // If no reason is given, the bare "N" that was saved before stays as it is.
  const explain = async () => {
    const why = await askReason(item);
    if (!why) return;
    // Repeats the judgement, so that the reason is saved together with the "N" it explains.
    const saved = triggerUpdate({ item, judgement: 'N', ...why });
    // The toast waits for the save to succeed and appears only for a reason the user wrote. `noop`
    // takes the rejection, which would otherwise go unhandled.
    if (why.otherReason) saved.then(() => showToast({ title: '提交成功', icon: 'none' }), noop);
  };

  // An empty judgement means that the chosen button was pressed again. After "N" at 1000 ms, an
  // empty one at 1200 ms is dropped, while one at 1400 ms clears the answer. A change from "Y" to
  // "N" is not held back, however quick.
  return usePersistFn((judgement: Choice) => {
    // The second tap of two takes nothing back.
    if (!judgement && Date.now() - lastChange.current < doubleTap) return;
    lastChange.current = Date.now();
    // Comes before the sheet opens, so the judgement counts even while the user is still thinking
    // about the reason.
    triggerUpdate({ item, judgement });
    // Items without a list of reasons need no explanation, so the sheet stays closed for them.
    if (judgement !== 'N' || !item.abnormalReasons?.length) return;
    // A submit that was pressed in the same moment waits for the reason.
    selfAnswers.attach({ id: item.taskWorksheetItemId }, explain(), (answer) => answer, 0);
  });
};

const Line = ({ children }: { children: ReactNode }) => <Text className="text-sm text-body">{children}</Text>;

interface JudgeItemProps {
  schema: SelfCheckItem;
  enable: boolean;
}

/** A check item that passes or fails, with what its judgement asks for besides. */
export const JudgeItem = memo(function JudgeItem({ schema, enable }: JudgeItemProps) {
  const choose = useChoice(schema);
  const { normalFlag, abnormalReasons, otherReason, images } = schema.shopCheckContent ?? {};
  // True becomes "Y", false "N", and null or a missing answer an empty text, so neither button is
  // marked.
  const judgement = choiceOf(normalFlag);
  // Depends on the judgement: if photos are asked for only when abnormal, "N" shows them and "Y"
  // gives undefined, which hides both blocks below.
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
          <ItemPhotos item={schema} images={images} enable={enable} />
          {schema.afterActionPhoneMark && hint ? <Line>{hint}</Line> : null}
        </>
      )}
      {abnormalReasons?.map((reason, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two reasons may be the same.
        <Line key={index}>{reason}</Line>
      ))}
      {otherReason ? <Line>{otherReason}</Line> : null}
      <StandardLinks sopId={schema.afterActionRelationSopId} scoring={schema.reportReviewStandard} />
    </View>
  );
});
