import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

interface SheetButtonsProps {
  confirmText: string;
  /** Neither button takes a press before it has ended. */
  confirm: () => Promise<unknown>;
  onCancel?: () => void;
}

/** The two buttons at the end of a form in a sheet. */
export function SheetButtons({ confirmText, confirm, onCancel }: SheetButtonsProps) {
  const { isBusy, run } = useRunOnce();
  return (
    <View className="flex-row gap-3 pt-4">
      <Button variant="outline" className="flex-1 border-azure" disabled={isBusy} onPress={onCancel}>
        <Text className="text-azure">取消</Text>
      </Button>
      <SubmitButton
        className="flex-1 bg-azure"
        title={confirmText}
        isBusy={isBusy}
        onPress={() => run(confirm)}
      />
    </View>
  );
}
