/*
 * Turns presses on the buttons of a check item into changes for `updateItem`. A pass or "不适用" goes
 * there directly, unless a pass must come with uploads; a fail opens the situation form first,
 * whose callback joins the form's values with the score chosen before. The score itself is read
 * from the item, while local state holds just the last number picked and whether the drawer is
 * open.
 */
import { useNavigation } from '@react-navigation/native';
import { pick, range } from 'es-toolkit';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ButtonDrawer, CommonButton } from '@/strategy/patrolItems/buttons';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { asFiles } from '../resourceFiles';
import type { SituationDescriptionValues } from '../situation/types';
import { scores } from '../stores/useDisinfection';
import type { DisinfectionCheckItem, ItemScoreChange } from '../types';
import { buttonTypeEnum, isMarkedDown, mostPicked, scoreTitles } from './scoreRules';

export interface ScoringProps {
  /** Named on the photos. */
  shopId?: string;
  isDaily?: boolean;
  isExigency?: boolean;
}

interface ButtonGroupProps extends ScoringProps {
  itemData: DisinfectionCheckItem;
  updateItem: (change: ItemScoreChange) => void;
}

/** What was found at an item so far. */
const findingOf = (item: Partial<DisinfectionCheckItem>): SituationDescriptionValues => ({
  otherReason: item.otherReason,
  selectedNonconformityReasons: item.selectedNonconformityReasons,
  itemImages: item.curSelectImgs ?? asFiles(item.resourceImages),
  itemRemark: item.itemRemark,
  treatmentScheme: item.treatmentScheme,
});

/** Judges or scores a check item; a fail is explained on a form of its own first. */
export function ButtonGroup({ itemData: item, updateItem, ...task }: ButtonGroupProps) {
  const navigation = useNavigation();
  const { run } = useRunOnce();
  const [picked, setPicked] = useState<string>();
  // Starts open for an item that does not apply, as the button that shows this is inside the
  // drawer.
  const [isMoreShown, showMore] = useState(item.hasApply === false);
  const { hasApply, qualified, itemScore, scoreMin, scoreMax } = item;
  // What a new fail begins with. It can still hold the remark of an earlier fail when the item has
  // passed since.
  const finding = findingOf(item);
  // What belongs to the latest score, shown in the box beneath the buttons and opened from there.
  // It is the same as `finding` while the item has no `lastScore`.
  const current = findingOf(item.lastScore ?? item);
  const isScored = item.itemType === buttonTypeEnum.打分型;
  const titles = scoreTitles(item);

  const describe = (
    pass: boolean,
    score: Pick<ItemScoreChange, 'itemScore' | 'qualified'>,
    formData = finding,
  ) => {
    // The sheet with the scores is awaited before this, and the user may have left the screen by
    // then.
    if (!navigation.isFocused()) return;
    navigation.navigate('SituationDescription', {
      ...task,
      init: item,
      pass,
      formData,
      // The score and `hasApply` come after the form's values, so the form cannot override them.
      // The photos are also kept as `curSelectImgs`, which `findingOf` prefers to
      // `resourceImages`.
      callback: ({ itemImages = [], ...values }) =>
        updateItem({ ...values, itemImages, curSelectImgs: itemImages, ...score, hasApply: true }),
    });
  };

  const pickScore = async () => {
    // The end of `range` is exclusive: with 10 as the most that can be picked, the choices are 1
    // to 10. Zero is not among them.
    const choices = range(1, mostPicked(item) + 1).map(String);
    const menuItems = choices.map((score) => ({ name: score, value: score }));
    const { value } = await actionSheet({ title: '选择分数', selectedValue: picked, menuItems });
    if (!value) return;
    setPicked(value);
    showMore(false);
    // A picked number is sent as not qualified, however high it is; `isMarkedDown` decides whether
    // the button then looks failed.
    describe(false, { itemScore: Number(value), qualified: false });
  };
  const fail = () => {
    if (isScored) return run(pickScore);
    showMore(false);
    return describe(false, { itemScore: scoreMin, qualified: false });
  };
  const pass = () => {
    showMore(false);
    const score = { itemScore: scoreMax, qualified: true };
    // Takes over the remark and the photos alone, so that the reasons and the treatment scheme of
    // a fail do not end up in a pass.
    if (item.qualifiedMustUpload) describe(true, score, pick(finding, ['itemRemark', 'itemImages']));
    // The service drops what an answer leaves out: said again, it would cost the item its remark and photos.
    else if (!hasApply || !qualified) updateItem({ ...score, hasApply: true });
    else scores.retry([item.id]);
  };
  // The score is cleared for scored items; for the others the change leaves `itemScore` out
  // altogether.
  const setInapplicable = () =>
    updateItem({ hasApply: false, qualified: null, ...(isScored && { itemScore: null }) });

  // Compared with `true` and `false` strictly, so an item without an answer yet, where both are
  // undefined, lights neither button.
  const isFailed = hasApply === true && (isScored ? isMarkedDown(item) : qualified === false);
  return (
    <View className="gap-2">
      <ButtonDrawer
        isOpen={isMoreShown}
        onOpenChange={showMore}
        hiddenChildren={
          <CommonButton look="pass" isActive={hasApply === false} onPress={setInapplicable}>
            不适用
          </CommonButton>
        }
      >
        <CommonButton look="fail" isActive={isFailed} onPress={fail}>
          {titles.fail}
        </CommonButton>
        <CommonButton look="pass" isActive={hasApply === true && qualified === true} onPress={pass}>
          {titles.pass}
        </CommonButton>
      </ButtonDrawer>
      {typeof itemScore === 'number' && hasApply && (
        <Pressable
          role="button"
          className="min-h-11 justify-center rounded-md bg-panel px-3 py-2 active:opacity-80"
          onPress={() => describe(!!qualified, { itemScore, qualified }, current)}
        >
          <Text className={current.itemRemark ? 'text-sm text-body' : 'text-sm text-hint'}>
            {current.itemRemark || '情况说明'}
          </Text>
        </Pressable>
      )}
    </View>
  );
}
