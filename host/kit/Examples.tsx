import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

interface Props<Case> {
  cases: Record<string, Case>;
  /** Opens an example and tells what the user answers. */
  open: (example: Case, tell: (answer: unknown) => void) => unknown;
  children?: ReactNode;
}

/** A button for each example, and below them the latest answer, if any. */
export function Examples<Case>({ cases, open, children }: Props<Case>) {
  const [answer, setAnswer] = useState('');
  const tell = (given: unknown) => setAnswer(typeof given === 'string' ? given : JSON.stringify(given));
  return (
    <View className="gap-3 p-4">
      {Object.entries(cases).map(([name, example]) => (
        <Button key={name} variant="outline" onPress={() => open(example, tell)}>
          <Text>{name}</Text>
        </Button>
      ))}
      {!!answer && <Text>回答：{answer}</Text>}
      {children}
    </View>
  );
}
