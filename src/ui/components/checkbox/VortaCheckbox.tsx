/*
 * Styles the checkbox primitive as a square box with a tick inside its indicator, and keeps no
 * state of its own.
 */
import * as CheckboxPrimitive from '@rn-primitives/checkbox';
import type { ComponentProps } from 'react';
import { cn } from '@/ui/cn';
import { Icon } from '../icon/Icon';

/** The repair app's `Checkbox`; its caller holds the state. */
export function VortaCheckbox({ className, ...props }: ComponentProps<typeof CheckboxPrimitive.Root>) {
  // `checked` and `disabled` are read for the look and still reach the root through the spread.
  // `className` is taken out first, or the spread would replace the merged classes.
  return (
    <CheckboxPrimitive.Root
      className={cn(
        'size-5 overflow-hidden rounded border border-primary',
        props.checked && 'bg-primary',
        props.disabled && 'opacity-50',
        className,
      )}
      {...props}
    >
      <CheckboxPrimitive.Indicator className="size-full items-center justify-center">
        <Icon name="vorta-check" className="size-3 stroke-primary-foreground stroke-[3.5]" />
      </CheckboxPrimitive.Indicator>
    </CheckboxPrimitive.Root>
  );
}
