import { type RefObject, useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';

interface SummaryFieldProps {
  /** Holds what is typed for the screen, which need not be drawn for each letter. */
  typed: RefObject<string>;
  /** What was submitted; it stands for good. */
  submitted?: string | null;
  isReadOnly: boolean;
}

/** What the company's staff has to say of the whole. */
export function SummaryField({ typed, submitted, isReadOnly }: SummaryFieldProps) {
  const [text, setText] = useState(typed.current);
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
          onChangeText={(next) => {
            typed.current = next;
            setText(next);
          }}
        />
      )}
    </View>
  );
}
