/*
 * Lets the user write or pick the text of a check item and hands it to the `onSubmit` of the
 * params. The field starts from a kept draft if that still fits the given value, otherwise from
 * the value itself. Pressing the button starts a debounced submit, which locks the field, waits
 * for `onSubmit` and then leaves the screen. If `onSubmit` rejects, the field is unlocked with its
 * text intact.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { uniq } from 'es-toolkit';
import { useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { soundAction, soundText } from '@/http/sound';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useShopId } from '@/shell/stores/useShopId';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { queryTaskItemRemarkHistoryReq } from '@/task/taskApi/selfTasks';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { KeyboardShim } from '@/ui/components/popup/KeyboardShim';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useOwnStack } from '@/ui/hooks/useOwnStack';

/** Texts that the shop has written to a check item before. */
const useEarlierRemarks = (worksheetItemId?: number | string) => {
  const shopId = useShopId();
  const { data } = useQuery({
    queryKey: ['remarkHistory', worksheetItemId, shopId],
    queryFn: async () =>
      (worksheetItemId && shopId && (await queryTaskItemRemarkHistoryReq({ worksheetItemId, shopId }))) || [],
    enabled: !!worksheetItemId && !!shopId,
    gcTime: 0,
  });
  // The texts serve as React keys of the tags, so each may occur only once.
  return uniq(data ?? []);
};

/** Where the text of a check item is written. It goes to the screen that opened this one. */
export function TaskRemark() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const params = useScreenParams<'TaskRemark'>();
  const { value = '', worksheetItemId, taskWorksheetItemId, onSubmit, maxLength } = params;
  const content = soundText(params.content);
  const title = soundText(params.TaskRemarkTitle);
  const remarks = useEarlierRemarks(worksheetItemId);
  // The draft is named after the item of this task, not after `worksheetItemId`, which only serves
  // to look up earlier texts.
  const draft = `text of self-check item ${taskWorksheetItemId}`;
  const found = useFoundDraft<{ text: string; value: string }>(draft);
  // Where a colleague has answered since, theirs counts.
  const [text, setText] = useState(found?.value === value ? found.text : value);
  const [isBusy, setBusy] = useState(false);
  // Keeps the starting value beside the text, because the check above compares it when the screen
  // is opened again. Nothing is kept for an unchanged text or without an item id, where all such
  // drafts would share one name.
  const readDraft = () => (taskWorksheetItemId && text !== value ? { text, value } : undefined);
  useKeepDraft(draft, readDraft, { isSending: isBusy });
  const page = useRef<ScrollView>(null);

  // Replaces the whole text rather than adding to it: picking "滤网已更换" discards a "有油污" that was
  // there.
  const takeOver = (remark: string) => {
    setText(remark);
    // Below a long list the user would not see that the field has it.
    page.current?.scrollTo({ y: 0 });
  };

  // A layout effect sets the title before the screen is painted, so the default title doesn't
  // flash up first.
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const submit = useDebounce(
    async () => {
      // Set only once the 500 ms have passed; until then the field can still be edited and another
      // press restarts the wait.
      setBusy(true);
      try {
        // Without a function to call, this awaits undefined and the screen simply closes. A
        // rejected promise skips `leave` and goes to the catch.
        await soundAction(onSubmit)?.(text);
        // Busy is not reset on success, so the button stays locked while the screen goes away.
        leave();
      } catch {
        // The user has heard of the failure, and can send the text again.
        setBusy(false);
      }
    },
    500,
    // Who leaves right after the press has finished the text all the same.
    { ...lastOfBurst, runsAtEnd: true },
  );

  return (
    <View className="flex-1 bg-white">
      <ScrollView
        ref={page}
        className="flex-1"
        contentContainerClassName="gap-4 p-4"
        keyboardShouldPersistTaps="handled"
      >
        {content ? <Text className="text-[15px] leading-[22px] text-foreground">{content}</Text> : null}
        <Textarea
          autoFocus
          className="min-h-32"
          placeholder="请输入该检查项目备注"
          value={text}
          onChangeText={setText}
          maxLength={maxLength}
          editable={!isBusy}
        />
        {remarks.length > 0 && (
          <View className="gap-3">
            <Text className="text-sm text-body">快捷标签：</Text>
            <View className="flex-row flex-wrap gap-2">
              {remarks.map((remark) => (
                <Pressable
                  key={remark}
                  role="button"
                  disabled={isBusy}
                  className="max-w-full rounded-full bg-accent px-4 py-2 active:bg-line"
                  onPress={() => takeOver(remark)}
                >
                  <Text className="text-sm text-heading" numberOfLines={3}>
                    {remark}
                  </Text>
                </Pressable>
              ))}
            </View>
          </View>
        )}
      </ScrollView>
      <ScreenFooter>
        <SubmitButton className="flex-1" title="完成" isBusy={isBusy} onPress={submit} />
      </ScreenFooter>
      <KeyboardShim />
    </View>
  );
}
