/*
 * Shows the fields that showConfig asks for and hands the confirmed values to the opener's
 * callback. The form begins with formData, its files turned into upload items, and a draft found
 * under the same subject is laid over it. Confirming passes through a fixed order: the rules of
 * the fields, files not yet sent, the opener's validate, the focus of the screen, then the
 * callback and leaving. A step that refuses ends the run and leaves the form open with its values.
 */
import { useNavigation } from '@react-navigation/native';
import { isEqual, pickBy } from 'es-toolkit';
import { useLayoutEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { Filed, FormProvider } from '@/components/formFields';
import { tellIncomplete } from '@/components/formFields/tellIncomplete';
import { interrupted, unsentFiles } from '@/components/formFields/unsentFiles';
import type { UploadSource } from '@/components/Uploader/types';
import { soundAction, soundList, soundText } from '@/http/sound';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { PageLayout } from '../PageLayout';
import { toUploadItem } from './formFiles';
import { RectificationFields } from './RectificationFields';
import type { SituationFormValues } from './types';

/**
 * An unset flag becomes false, which switches the rule off; the message is then unused.
 */
const needed = (value: boolean | undefined, message: string) => ({ required: { value: !!value, message } });

/**
 * The order matters: where the album is disabled only the first two are offered, so "cropPicker"
 * has to stay last.
 */
const sources: UploadSource[] = ['cameraPhoto', 'cropCameraVideo', 'cropPicker'];

/** The form in which a judgement is explained. Its opener saves what it gives back. */
export function TaskSituationDescription() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const params = useScreenParams<'TaskSituationDescription'>();
  const { showConfig, mustConfig = {}, formData, taskId, type } = params;
  const reasonList: NonNullable<typeof params.reasonList> = soundList(params.reasonList);
  const documentTitle = soundText(params.documentTitle);
  // Built on the first render only. It has to stay the same afterwards, because the draft is
  // measured against it.
  const [start] = useState(
    (): SituationFormValues => ({
      ...formData,
      itemImages: formData?.itemImages?.map(toUploadItem) ?? [],
    }),
  );
  // The subject keeps the drafts of different judgements apart.
  const draft = `TaskSituationDescription ${params.subject}`;
  const found = useFoundDraft<SituationFormValues>(draft);
  // The draft is spread last, so a field found in it wins over the opener's value, while fields it
  // lacks keep theirs.
  const form = useForm<SituationFormValues>({ mode: 'onChange', defaultValues: { ...start, ...found } });
  // Keeps only what differs from the start, compared by content. If just the remark was typed, the
  // draft holds itemRemark alone; a field set back to its first value drops out again.
  const readDraft = () => {
    const values = form.getValues();
    const now = { ...values, itemImages: interrupted(values.itemImages) };
    return pickBy(now, (value, name) => !isEqual(value, start[name]));
  };
  useKeepDraft(draft, readDraft, { form });
  const { run } = useRunOnce();
  // Watched, so the text field for the other reason comes and goes with the checkbox.
  const hasOther = !!form.watch('itemReason')?.includes('OTHER');

  // A layout effect sets the title before the screen is painted. An empty title leaves the one
  // that the screen has.
  useLayoutEffect(() => {
    if (documentTitle) navigation.setOptions({ title: documentTitle });
  }, [documentTitle, navigation]);

  // Stands after the last hook, since React needs the same hooks in the same order on every
  // render.
  if (!showConfig) return <Empty text="暂无数据" />;

  // The gallery is told which stored files the form holds already; an image without a fileId is
  // left out of that list.
  const openGallery = () =>
    navigation.navigate('CommonGallery', {
      taskId,
      taskType: type,
      situationItemImages: form
        .getValues('itemImages')
        ?.flatMap(({ origin }) => (origin?.fileId === undefined ? [] : { id: origin.fileId })),
      // Reads the photos when the files arrive, not when the gallery was opened, and appends to
      // them. Validating at once lets the message about missing photos go. A file without a name
      // is called by its id.
      callback: (files) => {
        const held = form.getValues('itemImages') ?? [];
        form.setValue(
          'itemImages',
          [...held, ...files.map((file) => toUploadItem({ ...file, name: file.name ?? String(file.id) }))],
          { shouldValidate: true },
        );
      },
    });

  const confirm = form.handleSubmit((values) => {
    // A deleted one may leave its place empty.
    const itemImages = values.itemImages?.filter(Boolean) ?? [];
    // A text from here says why the photos cannot be handed over yet, and stops the confirmation.
    const unsent = unsentFiles(itemImages);
    if (unsent) {
      Toast({ type: 'text', message: unsent });
      return;
    }
    // Besides the visible fields, values holds the keys of formData that have no field and the
    // answers whose fields are hidden.
    const result = { ...values, itemImages };
    // No validate counts as agreement. Only a false flag together with a message stops here; a
    // false flag alone lets the values through.
    const { flag, message } = soundAction(params.validate)?.(result) ?? { flag: true };
    if (!flag && message) {
      Toast({ type: 'text', message });
      return;
    }
    // If another screen has come on top or this one was left meanwhile, neither the callback nor
    // the leaving may happen.
    if (!navigation.isFocused()) return;
    soundAction(params.callback)?.(result);
    leave();
  }, tellIncomplete);

  return (
    <FormProvider value={{ form }}>
      <PageLayout
        className="bg-accent"
        footer={<SubmitButton className="flex-1" title="确定" onPress={() => run(confirm)} />}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          contentContainerClassName="gap-2 pb-4"
        >
          <View className="gap-4 bg-white px-3 py-4">
            {showConfig.reason && reasonList.length > 0 && (
              <Filed.Checkbox
                name="itemReason"
                label="不合格原因"
                checkboxProps={{
                  multiple: true,
                  options: [...reasonList, { label: '其他', value: 'OTHER' }],
                }}
                rules={{
                  ...needed(mustConfig.reason, '请选择不合格原因'),
                  // Gives true or the message. When the last reason is deselected the value is [],
                  // whose length of 0 brings the message; an optional reason passes at the first
                  // test.
                  validate: (value?: unknown[]) =>
                    !mustConfig.reason || !!value?.length || '请选择不合格原因',
                }}
              />
            )}
            {showConfig.reason && hasOther && (
              <Filed.Input
                name="itemOtherReason"
                label="其他原因"
                inputOptions={{ multiline: true, maxLength: 140, placeholder: '请输入其他说明，最多 140 字' }}
                rules={needed(true, '请填写其他原因')}
              />
            )}
            {showConfig.camera && (
              <Filed.Photos
                name="itemImages"
                label="照片"
                pickerType={mustConfig.disabledAlbum ? sources.slice(0, 2) : sources}
                customActions={taskId && type ? [{ name: '任务图库', onPress: openGallery }] : undefined}
                rules={{
                  ...needed(mustConfig.camera, '请上传照片或视频'),
                  // Empty places are not counted: a list with one deleted photo has the length 1
                  // but holds nothing, and is refused where photos are needed.
                  validate: (value?: unknown[]) =>
                    !mustConfig.camera || !!value?.filter(Boolean).length || '请上传照片或视频',
                }}
              />
            )}
            {showConfig.remark && (
              <Filed.Input
                name="itemRemark"
                label="详情说明"
                inputOptions={{
                  multiline: true,
                  maxLength: 140,
                  placeholder: '输入详细的情况说明，最多140字',
                }}
                rules={needed(mustConfig.remark, '请填写详情说明')}
              />
            )}
          </View>
          {showConfig.rectify && <RectificationFields hasMethods={!!mustConfig.issueType} />}
        </ScrollView>
      </PageLayout>
    </FormProvider>
  );
}
