import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { LibrarySeparator } from '@/ui/components/separator/LibrarySeparator';
import { Text } from '@/ui/components/text/Text';
import { isText } from '@/ui/kitUtils';

interface CardProps {
  title?: ReactNode;
  titleBottomLine?: boolean;
  /** Stands right of the title. */
  extra?: ReactNode;
  footer?: ReactNode;
  className?: string;
  children?: ReactNode;
}

/** A white card that seems to lie above the page. */
export const Card = ({ title, titleBottomLine = false, extra, footer, className, children }: CardProps) => (
  <View className={cn('rounded-xl bg-white p-3 shadow-sm', className)}>
    <View className="min-h-6 flex-row items-center justify-between gap-2">
      {isText(title) ? (
        <Text numberOfLines={1} className="flex-1 font-bold">
          {title}
        </Text>
      ) : (
        title
      )}
      {extra}
    </View>
    {titleBottomLine && <LibrarySeparator className="my-2 bg-track" />}
    {isText(children) ? <Text>{children}</Text> : children}
    {footer}
  </View>
);
