import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

interface CardButtonProps {
  label: string;
  /** Takes something back, and stands behind the others. */
  isQuiet?: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** What can be done with the task of a card. */
export const CardButton = ({ label, isQuiet = false, ...button }: CardButtonProps) => (
  <Button size="sm" variant="outline" className={isQuiet ? 'border-border' : 'border-primary'} {...button}>
    <Text className={isQuiet ? 'text-muted-foreground' : 'text-primary'}>{label}</Text>
  </Button>
);
