import { ScreenFooter } from '@/components/ScreenFooter';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

export type Decision = '取消' | '驳回' | '同意';

interface DecisionButtonsProps {
  allowed: readonly Decision[];
  /** A decision is on its way. */
  isBusy: boolean;
  /** None stands out. */
  isEven?: boolean;
  press: Partial<Record<Decision, () => void>>;
}

/** What the user may do with an application, below it. */
export const DecisionButtons = ({ allowed, isBusy, isEven = false, press }: DecisionButtonsProps) =>
  allowed.length > 0 && (
    <ScreenFooter>
      {allowed.map((decision) => (
        <Button
          key={decision}
          variant={decision === '同意' && !isEven ? 'default' : 'outline'}
          className={cn('flex-1', isEven && 'border-primary')}
          disabled={isBusy}
          onPress={press[decision]}
        >
          <Text className={cn(isEven && 'text-primary')}>{decision}</Text>
        </Button>
      ))}
    </ScreenFooter>
  );
