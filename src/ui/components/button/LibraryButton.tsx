import { cva, type VariantProps } from 'class-variance-authority';
import { cn } from '@/ui/cn';
import { ButtonBody, type ButtonBodyProps } from './ButtonBody';
import { bodyClasses, bodyVariants, labelTable } from './buttonLook';

export const libraryButtonVariants = cva(bodyClasses, {
  variants: {
    variant: bodyVariants,
    size: {
      default: 'h-10 px-3',
      sm: 'h-9 px-3',
      /** Taller than the default size, whatever its name says. */
      xs: 'h-12 px-8',
      lg: 'h-14 px-8',
      icon: 'size-10',
    },
  },
  defaultVariants: { variant: 'default', size: 'default' },
});

export const libraryButtonTextVariants = labelTable;

export type LibraryButtonProps = ButtonBodyProps & VariantProps<typeof libraryButtonVariants>;

/** The component library's `Button`: the looks of the app's own button in other sizes. */
export function LibraryButton({ variant, size, className, ...props }: LibraryButtonProps) {
  return (
    <ButtonBody
      className={cn(libraryButtonVariants({ variant, size }), className)}
      labelClassName={(pressed) => cn(libraryButtonTextVariants({ variant, size, pressed }))}
      {...props}
    />
  );
}
