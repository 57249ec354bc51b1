import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import { StandardLink } from '../itemHead/StandardLink';
import type { ReviewItemProps } from '../itemProps';
import { askScore, scoredName, scoreTitle } from '../patrolItems/askScore';
import { ButtonDrawer, CommonButton } from '../patrolItems/buttons';
import { fromFormReasons, toFormReasons } from '../patrolItems/situationForms';
import { reviewAnswers } from '../task/answers';
import { awaitsReview } from '../task/itemKinds';

export function ReviewItem({ data: item, disabled, onSave }: ReviewItemProps) {
  const navigation = useNavigation();
  const { reviewItemSnap: snap } = item;
  if (!snap || !awaitsReview(item)) return null;
  const review = item.reviewResult ?? {};
  const { scoreMax, displayScore } = snap;
  const isScored = snap.type === 'MANUAL_SCORING';

  const explainFail = (itemScore: number) =>
    navigation.navigate('TaskSituationDescription', {
      showConfig: { reason: true, camera: false, remark: true, rectify: false },
      mustConfig: { reason: snap.abnormalMustSelectReason, camera: false, remark: false },
      reasonList: (snap.abnormalReasons ?? []).map((reason) => ({ label: reason, value: reason })),
      subject: `review ${item.id}`,
      formData: { ...review, itemReason: toFormReasons(review) },
      callback: ({ itemImages, ...values }) =>
        onSave(item, {
          ...values,
          ...fromFormReasons(values),
          itemScore,
          hasApply: true,
          itemJudge: false,
        }),
    });

  const fail = async () => {
    const score = isScored ? await askScore(scoreMax) : 0;
    if (score !== undefined && navigation.isFocused()) explainFail(score);
  };

  // What was said of a fail goes with it.
  const pass = () => onSave(item, { hasApply: true, itemJudge: true, itemScore: scoreMax });

  const passName = isScored ? '合格' : (snap.normalButtonName ?? '');
  const failName = scoredName(snap.abnormalButtonName ?? '', displayScore ? 0 : undefined);
  return (
    <View className="gap-1">
      <ButtonDrawer
        hiddenChildren={
          <CommonButton
            look="pass"
            isActive={review.hasApply === false}
            disabled={disabled}
            onPress={() => onSave(item, { hasApply: false })}
          >
            不适用
          </CommonButton>
        }
      >
        <CommonButton look="fail" isActive={review.itemJudge === false} disabled={disabled} onPress={fail}>
          {isScored ? scoreTitle(review.itemJudge === false ? review : {}) : failName}
        </CommonButton>
        <CommonButton look="pass" isActive={review.itemJudge === true} disabled={disabled} onPress={pass}>
          {scoredName(passName, displayScore ? scoreMax : undefined)}
        </CommonButton>
      </ButtonDrawer>
      <StandardLink title="点评标准" text={snap.standard} />
      <UnsavedMark answers={reviewAnswers} id={item.id} />
    </View>
  );
}
