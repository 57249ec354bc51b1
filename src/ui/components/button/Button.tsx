/*
 * Draws the app's button by choosing body classes from a table per app and label classes from a
 * shared one, then leaving presses and drawing to `ButtonBody`. The two body tables differ in
 * their default size alone.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import { cn } from '@/ui/cn';
import { type KitApp, kitApp } from '@/ui/kitApp';
import { ButtonBody, type ButtonBodyProps } from './ButtonBody';
import { bodyClasses, bodyVariants, labelTable } from './buttonLook';

const bodyTable = (defaultSize: string) =>
  cva(bodyClasses, {
    variants: {
      variant: bodyVariants,
      size: { default: defaultSize, sm: 'h-9 px-3', lg: 'h-14 px-8', icon: 'size-10' },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  });

const tables: Record<KitApp, ReturnType<typeof bodyTable>> = {
  main: bodyTable('h-12 px-5'),
  vorta: bodyTable('h-10 px-4'),
};

/**
 * The table is looked up at each call, not at import, so the result follows a `setKitApp` made
 * after this module has loaded.
 */
export const buttonVariants: (typeof tables)['main'] = (look) => tables[kitApp()](look);

export const buttonTextVariants = labelTable;

export type ButtonProps = ButtonBodyProps & VariantProps<typeof buttonVariants>;

export function Button({ variant, size, className, ...props }: ButtonProps) {
  return (
    <ButtonBody
      className={cn(buttonVariants({ variant, size }), className)}
      labelClassName={(pressed) => cn(buttonTextVariants({ variant, size, pressed }))}
      {...props}
    />
  );
}
