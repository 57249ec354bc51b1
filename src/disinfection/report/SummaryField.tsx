/*
 * Shows the summary of a report, either as submitted text or as a field of up to 300 characters.
 * What is typed goes straight to the store of drafts, so it outlives this component and can be
 * read by the submit.
 */
import { View } from 'react-native';
import { useSummaryDrafts } from '@/strategy/detail/useSummaryDrafts';
import type { ServiceId } from '@/task/types';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { summaryKey } from './reportKeys';

interface SummaryFieldProps {
  taskId: ServiceId;
  /** What was submitted; it stands for good. */
  submitted?: string;
  /**
   * Chooses the source as well: `submitted` when true, the draft when false.
   */
  isReadOnly: boolean;
}

/** What the company's staff has to say of the whole. */
export function SummaryField({ taskId, submitted, isReadOnly }: SummaryFieldProps) {
  const key = summaryKey(taskId);
  // A task without a draft gives an empty string, which keeps the field controlled from the start.
  const text = useSummaryDrafts((drafts) => drafts[key] ?? '');
  return (
    <View className="gap-3 rounded-xl bg-white p-3">
      <Text className="text-base font-bold text-foreground">总结</Text>
      {isReadOnly ? (
        <Text className="rounded-md bg-panel px-3 py-2 text-sm text-body">{submitted}</Text>
      ) : (
        <Textarea
          aria-label="总结"
          placeholder="请输入"
          maxLength={300}
          value={text}
          onChangeText={(next) => useSummaryDrafts.setState({ [key]: next })}
        />
      )}
    </View>
  );
}
