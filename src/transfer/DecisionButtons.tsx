import { ScreenFooter } from '@/components/ScreenFooter';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

export type Decision = '取消' | '驳回' | '同意';

interface DecisionButtonsProps {
  allowed: readonly Decision[];
  /** A decision is on its way. */
  isBusy: boolean;
  press: Partial<Record<Decision, () => void>>;
}

/** What the user may do with an application, below it. */
export const DecisionButtons = ({ allowed, isBusy, press }: DecisionButtonsProps) =>
  allowed.length > 0 && (
    <ScreenFooter>
      {allowed.map((decision) => (
        <Button
          key={decision}
          variant={decision === '同意' ? 'default' : 'outline'}
          className="flex-1"
          disabled={isBusy}
          onPress={press[decision]}
        >
          <Text>{decision}</Text>
        </Button>
      ))}
    </ScreenFooter>
  );
