import { Pressable } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** A short text beside a value that opens something of its own. */
export const LinkText = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable role="link" hitSlop={10} className="active:opacity-60" onPress={onPress}>
    <Text className="text-sm text-azure">{title}</Text>
  </Pressable>
);
