import { cn } from '@/ui/cn';
import { Separator, type SeparatorProps } from './Separator';

/** The component library's `Separator`: the same line in a grey that no theme changes. */
export function LibrarySeparator({ className, ...props }: SeparatorProps) {
  return <Separator className={cn('bg-seam', className)} {...props} />;
}
