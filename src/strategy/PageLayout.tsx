import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { cn } from '@/ui/cn';

interface PageLayoutProps {
  children: ReactNode;
  footer?: ReactNode;
  /** Of the content. */
  className?: string;
}

/** A screen with a bar of buttons that stays below its content. */
export const PageLayout = ({ children, footer, className }: PageLayoutProps) => (
  <View className="flex-1">
    <View className={cn('min-h-0 flex-1', className)}>{children}</View>
    {!!footer && <ScreenFooter>{footer}</ScreenFooter>}
  </View>
);
