/*
 * Draws the cancel and confirm buttons of a reason sheet at equal width; it passes presses
 * straight on, and the guard against a second confirm sits in useReason.
 */
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

interface ReasonButtonsProps {
  confirmText: string;
  onCancel: () => void;
  onConfirm: () => void;
}

export const ReasonButtons = ({ confirmText, onCancel, onConfirm }: ReasonButtonsProps) => (
  <View className="flex-row gap-3 px-4 pt-4">
    <Button variant="outline" className="flex-1" onPress={onCancel}>
      <Text>取消</Text>
    </Button>
    <Button className="flex-1" onPress={onConfirm}>
      <Text>{confirmText}</Text>
    </Button>
  </View>
);
