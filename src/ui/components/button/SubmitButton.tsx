import { cn } from '@/ui/cn';
import { Circular } from '../loading/Circular';
import { Text } from '../text/Text';
import { Button, type ButtonProps } from './Button';

interface SubmitButtonProps extends Omit<ButtonProps, 'size'> {
  title: string;
  /** What a press has sent is still on its way: no further one is taken. */
  isBusy?: boolean;
  /** A press has counted and is acted on before long; further ones are taken. */
  isPressed?: boolean;
}

/** The main button of a screen or a form, equally high everywhere. */
export const SubmitButton = ({
  title,
  isBusy,
  isPressed,
  disabled,
  className,
  ...props
}: SubmitButtonProps) => (
  <Button disabled={disabled || isBusy} className={cn('flex-row gap-2', className)} {...props}>
    {(isBusy || isPressed) && <Circular size={20} colorClassName="stroke-white" />}
    <Text>{title}</Text>
  </Button>
);
