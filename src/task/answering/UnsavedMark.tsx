/*
 * Draws the saving state that `useUnsaved` gives for one answer: nothing without a state, else a
 * line that can be pressed to hand the item's id to `retry`.
 */
import { Pressable } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import type { ItemId } from './createAnswers';
import { type Marked, useUnsaved } from './hooks';

interface UnsavedMarkProps {
  answers: Marked & { retry: (ids: ItemId[]) => void };
  id: ItemId;
}

/** Says under an answer that it could not be saved; a press sends it again. */
export function UnsavedMark({ answers, id }: UnsavedMarkProps) {
  const state = useUnsaved(answers, id);
  if (!state) return null;
  // Another try is already under way, so the press is disabled until that has ended.
  const isBusy = state === 'again';
  return (
    <Pressable
      role="button"
      disabled={isBusy}
      className="min-h-11 flex-row items-center gap-1 active:opacity-60"
      onPress={() => answers.retry([id])}
    >
      <Text className="text-sm text-danger">{isBusy ? '正在保存…' : '未保存'}</Text>
      {!isBusy && <Text className="text-sm text-azure">重试</Text>}
    </Pressable>
  );
}
