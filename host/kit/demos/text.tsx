/*
 * Prints sample lines of Text in its sizes, with the base line relying on defaults and the large
 * one adding a weight.
 */
import { ScrollView } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

export const demo: Demo = {
  title: '文字 Text',
  draw: () => (
    <ScrollView contentContainerClassName="gap-2 p-4">
      <Text size="xs">特小字 xs</Text>
      <Text size="sm">小字 sm</Text>
      <Text>正文 base</Text>
      <Text size="lg" weight="semibold">
        大字 lg 半粗
      </Text>
    </ScrollView>
  ),
};
