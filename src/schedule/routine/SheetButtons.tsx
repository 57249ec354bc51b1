import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';

interface SheetButtonsProps {
  confirmText: string;
  isBusy: boolean;
  onCancel: () => void;
  onConfirm: () => void;
}

/** The two buttons at the end of a form in a sheet. */
export const SheetButtons = ({ confirmText, isBusy, onCancel, onConfirm }: SheetButtonsProps) => (
  <View className="flex-row gap-3 pt-4">
    <Button variant="outline" className="flex-1 border-azure" disabled={isBusy} onPress={onCancel}>
      <Text className="text-azure">取消</Text>
    </Button>
    <SubmitButton className="flex-1 bg-azure" title={confirmText} isBusy={isBusy} onPress={onConfirm} />
  </View>
);
