import { cn } from '@/ui/cn';
import { Button, type ButtonProps } from '@/ui/components/button/Button';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';

interface SubmitButtonProps extends ButtonProps {
  title: string;
  /** Whether what a press has sent is still on its way. */
  isBusy?: boolean;
}

/** The large button below the fields of a form. */
export const SubmitButton = ({ title, isBusy, className, ...props }: SubmitButtonProps) => (
  <Button size="lg" className={cn('flex-row gap-2', className)} {...props}>
    {isBusy && <Circular size={20} colorClassName="stroke-white" />}
    <Text>{title}</Text>
  </Button>
);
