/*
 * A form for one check item: reasons, photos, a remark and, for some tasks, a solution. It begins
 * with what the opener passed, with a kept draft laid over it. What differs from the beginning is
 * kept as the draft and makes leaving ask first. Confirming does not leave at once: it stores the
 * result, the next render lifts the guard, and only then does an effect call the opener back and
 * leave.
 */
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { isEqual, pickBy } from 'es-toolkit';
import { type ReactNode, useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { Filed, FormProvider } from '@/components/formFields';
import { tellIncomplete } from '@/components/formFields/tellIncomplete';
import { ScreenFooter } from '@/components/ScreenFooter';
import { soundAction } from '@/http/sound';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showModal } from '@/ui/components/modal/showModal';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { SolutionEnum } from '../disinfectionEnums';
import { FindingPhotos } from './FindingPhotos';
import { OptionsField } from './OptionsField';
import type { SituationDescriptionValues } from './types';

/** Stands for a reason of the user's own; it is no reason text. */
const other = '\u0000other';

/**
 * The names in the enum are the labels that users see; its values go into the form.
 */
const solutions = Object.entries(SolutionEnum).map(([label, value]) => ({ label, value }));

/** An empty list, which counts as a value, is none. */
const needed = (isNeeded: boolean | undefined, message: string) => ({
  required: { value: !!isNeeded, message },
  // Does for lists what `required` does not: with `isNeeded`, [] gives the message, while a list
  // with one photo passes. Without it anything passes.
  validate: (value: unknown) => !isNeeded || (Array.isArray(value) ? value.length > 0 : !!value) || message,
});

const Block = ({ children }: { children: ReactNode }) => <View className="bg-white p-4">{children}</View>;

/** Describes what was found at a check item. Its opener sends what it gives back. */
export function SituationDescriptionIndex() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { init, pass, formData = {}, callback, ...task } = useScreenParams<'SituationDescription'>();
  // Fixed for the life of the screen, because changes are measured against it. A stored reason of
  // the user's own comes as `otherReason` alone, so the marker is added to tick its row and show
  // its input.
  const [start] = useState<SituationDescriptionValues>(() => ({
    ...formData,
    ...(formData.otherReason && {
      selectedNonconformityReasons: [...(formData.selectedNonconformityReasons ?? []), other],
    }),
  }));
  // Keeps the drafts of a qualified and an unqualified finding of the same item apart, as in
  // "SituationDescription 70 false".
  const draft = `SituationDescription ${init?.id} ${!!pass}`;
  const found = useFoundDraft<SituationDescriptionValues>(draft);
  // The draft comes last and wins over the opener's values. It is not part of `start`, so restored
  // input still counts as changed.
  const form = useForm<SituationDescriptionValues>({
    mode: 'onChange',
    defaultValues: { ...start, ...found },
  });
  const values = form.watch();
  const adding = useRunOnce();
  // Unset until the form is confirmed. Setting it is what frees the way back.
  const [result, setResult] = useState<SituationDescriptionValues>();
  // Only the fields that differ from the beginning. A remark that was typed and deleted again is
  // '' and equals one that was never there, so it asks no question on leaving.
  const changes = pickBy(
    values,
    // A field that was never touched may hold an empty value in place of none.
    (value, name) => !isEqual(value || undefined, start[name] || undefined),
  );
  useKeepDraft(draft, () => changes, { isAdding: adding.isBusy });

  const isChanged = Object.keys(changes).length > 0;
  // A file on its way counts too, as it would be lost though no field has changed yet. The action
  // that was held back is dispatched again once the user agrees, so the user ends up where they
  // meant to go.
  usePreventRemove((isChanged || adding.isBusy) && !result, async ({ data }) => {
    const { confirm } = await showModal({ content: '您的内容尚未保存，是否确认离开？' });
    if (confirm) navigation.dispatch(data.action);
  });

  // Only once the way back is free.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the result is given once.
  useEffect(() => {
    // The effect also runs on the first render, when there is nothing to give back yet.
    if (!result) return;
    soundAction(callback)?.(result);
    leave();
  }, [result]);

  const confirm = form.handleSubmit(({ selectedNonconformityReasons, ...rest }) => {
    // Validation runs asynchronously, so the screen may have lost its focus by now; then nothing
    // is given back.
    if (!navigation.isFocused()) return;
    const chosen = selectedNonconformityReasons ?? [];
    // The marker never leaves this screen: a list of "积水" and the marker goes out as "积水" alone,
    // with the text in `otherReason`. If the marker is no longer ticked, a text typed earlier is
    // emptied, so that the opener does not get a reason the user has withdrawn.
    setResult({
      ...rest,
      selectedNonconformityReasons: chosen.filter((reason) => reason !== other),
      ...(!chosen.includes(other) && rest.otherReason && { otherReason: '' }),
    });
  }, tellIncomplete);

  // A qualified item has no reasons to give, so the block and the input for another reason both
  // stay away.
  const reasons = pass ? [] : (init?.nonconformityReasons ?? []);
  const hasOther = reasons.length > 0 && !!values.selectedNonconformityReasons?.includes(other);
  // Asked only of an unqualified item that is set up for it, and only in a daily or an exigency
  // task. Where it is asked, an answer is required.
  const asksSolution = !pass && !!init?.treatmentSelected && (task.isDaily || task.isExigency);
  return (
    <FormProvider value={{ form }}>
      <View className="flex-1 bg-page">
        <ScrollView
          contentContainerClassName="gap-2 pb-4"
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
        >
          {reasons.length > 0 && (
            <Block>
              <OptionsField
                name="selectedNonconformityReasons"
                label="不合格原因"
                multiple
                options={[
                  ...reasons.map((reason) => ({ label: reason, value: reason })),
                  { label: '其他', value: other },
                ]}
                rules={needed(init?.mustChooseNonconformityReasons, '请选择不合格原因')}
              />
            </Block>
          )}
          {hasOther && (
            <Block>
              <Filed.Input
                name="otherReason"
                label="其他原因"
                inputOptions={{ multiline: true, maxLength: 140, placeholder: '输入其他原因，最多140字' }}
                rules={needed(true, '请填写其他原因')}
              />
            </Block>
          )}
          <Block>
            <FindingPhotos
              name="itemImages"
              label="上传照片"
              taskId={init?.taskId}
              shopId={task.shopId}
              adding={adding}
              rules={needed(
                pass ? init?.qualifiedMustUpload : init?.notQualifiedMustUpload,
                '请上传照片或视频',
              )}
            />
          </Block>
          <Block>
            <Filed.Input
              name="itemRemark"
              label="详细说明"
              inputOptions={{
                multiline: true,
                maxLength: 140,
                placeholder: '输入详细的情况说明，最多140字',
              }}
            />
          </Block>
          {asksSolution && (
            <Block>
              <OptionsField
                name="treatmentScheme"
                label="处理方案"
                options={solutions}
                rules={needed(true, '请选择处理方案')}
              />
            </Block>
          )}
        </ScrollView>
        <ScreenFooter>
          <SubmitButton className="flex-1" title="确定" onPress={() => void confirm()} />
        </ScreenFooter>
      </View>
    </FormProvider>
  );
}
