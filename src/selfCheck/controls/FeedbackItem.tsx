/*
 * Shows the text answer of a check item as a pressable field and opens the `TaskRemark` screen to
 * change it. The new text comes back through a callback in the params and goes to `changeAnswer`;
 * the field then follows from `schema`, as no copy is held here.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable } from 'react-native';
import type { SelfCheckItem } from '@/task/types';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { changeAnswer } from '../selfAnswers';

interface FeedbackItemProps {
  schema: SelfCheckItem;
  enable: boolean;
  maxLength: number;
  TaskRemarkTitle?: string;
}

/** The text of a check item, written on a screen of its own. */
export const FeedbackItem = memo(function FeedbackItem({ schema, enable, ...editor }: FeedbackItemProps) {
  const navigation = useNavigation();
  const value = schema.shopCheckContent?.text ?? '';
  const edit = () =>
    navigation.navigate('TaskRemark', {
      ...editor,
      value,
      content: schema.content,
      worksheetItemId: schema.worksheetItemId,
      taskWorksheetItemId: schema.taskWorksheetItemId,
      // `void` drops the promise, so the remark screen gets undefined and closes without waiting
      // for the save or hearing of its failure.
      onSubmit: (text) => void changeAnswer({ text }, schema),
    });
  return (
    <Pressable
      role="button"
      disabled={!enable}
      className="min-h-11 justify-center rounded-md bg-panel px-3 py-2 active:opacity-80"
      onPress={edit}
    >
      <Text className={cn('text-sm text-heading', !value && 'text-hint')} numberOfLines={3}>
        {value || schema.afterActionInputBoxRemainderCopy || '请填写'}
      </Text>
    </Pressable>
  );
});
