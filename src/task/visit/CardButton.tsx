import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';

interface CardButtonProps {
  label: string;
  /** Takes something back, and stands behind the others. */
  isQuiet?: boolean;
  /** What a press has begun is still under way: no further one is taken. */
  isBusy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** What can be done with the task of a card. */
export const CardButton = ({ label, isQuiet, isBusy, disabled, onPress }: CardButtonProps) => (
  <Button
    size="sm"
    variant="outline"
    className={cn('flex-row gap-1.5', isQuiet ? 'border-border' : 'border-primary')}
    disabled={disabled || isBusy}
    onPress={onPress}
  >
    {isBusy && <Circular size={16} colorClassName={isQuiet ? 'stroke-muted-foreground' : undefined} />}
    <Text className={isQuiet ? 'text-muted-foreground' : 'text-primary'}>{label}</Text>
  </Button>
);
