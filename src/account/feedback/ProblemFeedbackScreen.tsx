/*
 * Lets the user describe a problem by type, module, text and photos, and sends it as one report.
 * All fields live in a single `form` state, which starts from a kept draft if there is one and is
 * kept as a draft in turn. Choosing a module and adding photos wait for other work and then merge
 * their result into the form as it is by then. Sending empties the form only after success, so a
 * failure leaves everything in place for another try.
 */
import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { passLoginEnd } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { untilDone } from '@/shell/untilDone';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { cn } from '@/ui/cn';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { showModal } from '@/ui/components/modal/showModal';
import { previewImage } from '@/ui/components/preview/previews';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroup';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useLoadAtPress } from '@/ui/hooks/useLoadAtPress';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useProblemFeedback, useQueryFeedbackModule } from '../profileApi';
import { useFeedbackPhotos } from './useFeedbackPhotos';

/**
 * The ids go into the report as `type`; the labels are only shown.
 */
const types = [
  { id: 'BUSINESS', label: '业务问题' },
  { id: 'ABILITY', label: '功能问题' },
];

/**
 * Also gives the draft its shape. An empty string means that nothing is chosen yet, which is what
 * `submit` checks for.
 */
const empty = { type: '', moduleType: '', content: '', pics: [] as string[] };

const Block = ({ title, required, children }: PropsWithChildren<{ title: string; required?: boolean }>) => (
  <View className="gap-3 rounded-xl bg-white p-4">
    <Text className="font-medium">
      {required && <Text className="text-danger">*</Text>}
      {title}
    </Text>
    {children}
  </View>
);

/** Reports a problem with the app or the business. */
export function ProblemFeedbackScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  // The draft counts only as the initial state; what the hook returns on later renders is ignored.
  const [form, setForm] = useState(useFoundDraft<typeof empty>('ProblemFeedback') ?? empty);
  // Merges into the latest form and not the one this render saw, so a choice that took a while
  // does not undo text typed meanwhile.
  const change = (part: Partial<typeof empty>) => setForm((before) => ({ ...before, ...part }));
  const { type, moduleType, content, pics } = form;

  const modules = useQueryFeedbackModule();
  // The form holds just the code, and the name is looked up. With a code from a draft the field
  // reads 请选择 until the list has come, though the choice is already there.
  const module = modules.data?.find(({ attributeCode }) => attributeCode === moduleType);
  const loadModules = useLoadAtPress(modules);
  const chooseModule = async () => {
    const entries = await loadModules();
    // Nothing to choose from, as when loading has failed: the field stays as it was and the next
    // press can load again.
    if (!entries) return;
    const { value } = await actionSheet({
      title: '请选择问题模块',
      selectedValue: moduleType,
      menuItems: entries.map((entry) => ({ name: entry.attributeContent, value: entry.attributeCode })),
    });
    // Without a value, the module chosen earlier stays.
    if (value) change({ moduleType: value });
  };

  const pickPhotos = useFeedbackPhotos();
  const addPhotos = async () => {
    // The count already held lets the picker keep to its limit: with 2 photos present, 4 more are
    // turned down and nothing is added.
    const added = await pickPhotos(pics.length);
    // Appends to the photos held when the picker is done, since `pics` here dates from the press.
    setForm((before) => ({ ...before, pics: [...before.pics, ...added] }));
  };

  const { mutateAsync: send } = useProblemFeedback();
  const submit = async () => {
    // Photos are optional; the other three fields must be filled before anything is sent.
    if (!type || !moduleType || !content) {
      showToast({ title: '必填项不能为空', icon: 'error' });
      return;
    }
    // Two photos travel as '/1.jpg,/2.jpg'. With none the joined string is empty and becomes
    // undefined, so no blank address is sent.
    const feedback = { type, moduleType, content, pics: pics.join(',') || undefined };
    // A function, so that focus is read when it matters and not at the press. While the screen is
    // in focus a failure goes to the toast below; once it has lost focus, a retry is offered
    // instead.
    const isLost = () => !navigation.isFocused();
    await untilDone(() => send(feedback), '反馈没有提交，是否重试？', isLost).catch((error) => {
      passLoginEnd(error);
      showToast({ title: '提交反馈失败，请稍后再试～', icon: 'none', position: 'bottom', duration: 2000 });
      // Throwing again ends `submit` here, so the form is not emptied and the report can be sent
      // once more.
      throw stepError('问题反馈提交失败 ', error);
    });
    // Found filled in later, it would be sent again.
    setForm(empty);
    // The user may have left while the report was on its way. The form has been emptied by then in
    // either case; only the question is dropped.
    if (!navigation.isFocused()) return;
    const { confirm } = await showModal({ title: '提示', content: '您已提交反馈成功，是否返回？' });
    // Whoever declines stays on the emptied form and can write another report.
    if (confirm) leave();
  };

  // Shared by the module sheet and the album, so that one does not open while the other is still
  // at work. Viewing a photo and sending have guards of their own and are not held up by it.
  const picking = useRunOnce();
  const viewing = useRunOnce();
  // Runs inside `picking` and adds no further lock. It exists so that the draft can tell adding
  // photos from choosing a module, which `picking.isBusy` alone cannot.
  const adding = useRunOnce();
  const submitting = useRunOnce();
  // Takes the form through a function, along with whether photos are being added or a report is
  // being sent at the moment.
  useKeepDraft('ProblemFeedback', () => form, { isAdding: adding.isBusy, isSending: submitting.isBusy });
  return (
    <View className="flex-1 bg-page">
      <ScrollView
        contentContainerClassName="gap-3 p-3"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <Block title="问题类型" required>
          <RadioGroup
            layout="row"
            className="gap-3"
            radioButtons={types}
            selectedId={type}
            onPress={(id) => change({ type: id })}
          />
        </Block>
        <Block title="问题模块" required>
          <Pressable
            role="button"
            className="min-h-11 flex-row items-center rounded-lg bg-page px-3 active:opacity-60"
            onPress={() => picking.run(chooseModule)}
          >
            <Text className={cn('flex-1', !module && 'text-placeholder')}>
              {module?.attributeContent ?? '请选择'}
            </Text>
            <AppIcon name="chevron-small-right" className="size-5 fill-placeholder" />
          </Pressable>
        </Block>
        <Block title="问题描述" required>
          <Textarea
            className="min-h-32"
            value={content}
            maxLength={400}
            placeholder="输入详细的情况说明，最多400字"
            onChangeText={(text) => change({ content: text })}
          />
        </Block>
        <Block title="上传照片">
          <View className="flex-row flex-wrap gap-2">
            {pics.map((url) => (
              <Pressable
                key={url}
                aria-label="查看照片"
                onPress={() => viewing.run(() => previewImage({ url }))}
              >
                <CachedImage source={url} className="size-18 rounded-lg" />
              </Pressable>
            ))}
            <Pressable
              role="button"
              aria-label="添加照片"
              className="size-18 items-center justify-center rounded-lg border border-dashed border-line active:opacity-60"
              onPress={() => picking.run(() => adding.run(addPhotos))}
            >
              <AppIcon name="camera" className="size-7 fill-placeholder" />
            </Pressable>
          </View>
        </Block>
      </ScrollView>
      <ScreenFooter>
        <SubmitButton
          className="flex-1"
          title="提交"
          isBusy={submitting.isBusy}
          onPress={() => submitting.run(submit)}
        />
      </ScreenFooter>
    </View>
  );
}
