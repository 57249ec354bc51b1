import { cva } from 'class-variance-authority';

/** The body's classes by variant; the sizes belong to each button. */
export const bodyVariants = {
  default: 'bg-primary active:opacity-90',
  destructive: 'bg-destructive active:opacity-90',
  outline: 'border border-input bg-background active:bg-accent',
  secondary: 'bg-secondary active:opacity-80',
  ghost: 'active:bg-accent',
  link: '',
};

export const bodyClasses = 'items-center justify-center rounded-md';

/** The label's classes by variant, size and, since some labels react to it, whether the button is pressed. */
export const labelTable = cva('text-base font-medium text-foreground', {
  variants: {
    variant: {
      default: 'text-primary-foreground',
      destructive: 'text-destructive-foreground',
      outline: '',
      secondary: 'text-secondary-foreground',
      ghost: '',
      link: 'text-primary',
    },
    size: { default: '', sm: '', xs: '', lg: 'text-lg', icon: '' },
    pressed: { true: '', false: '' },
  },
  compoundVariants: [
    { variant: ['outline', 'ghost'], pressed: true, className: 'text-accent-foreground' },
    { variant: 'link', pressed: true, className: 'underline' },
  ],
  defaultVariants: { variant: 'default', size: 'default', pressed: false },
});
