import { createContext, type Ref, useContext } from 'react';
import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';
import { cn } from '@/ui/cn';

/** Default classes for every `Text` below the provider: a button gives its label style through it. */
export const TextClassContext = createContext<string | undefined>(undefined);

const sizes = { xs: 'text-xs', sm: 'text-sm', base: 'text-base', lg: 'text-lg' };
const weights = { medium: 'font-medium', semibold: 'font-semibold' };

export interface TextProps extends PlatformTextProps {
  ref?: Ref<PlatformText>;
  size?: keyof typeof sizes;
  weight?: keyof typeof weights;
}

export function Text({ size, weight, className, ...props }: TextProps) {
  const inherited = useContext(TextClassContext);
  return (
    <PlatformText
      className={cn(
        'text-base text-foreground',
        inherited,
        size && sizes[size],
        weight && weights[weight],
        className,
      )}
      {...props}
    />
  );
}
