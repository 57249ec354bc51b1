import { isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { getArrowOutline, Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

interface FoldingCardProps {
  /** How it begins; later changes do not move it. */
  isFolding?: boolean;
  title?: ReactNode;
  showDividingLine?: boolean;
  showFold?: boolean;
  className?: string;
  contentClassName?: string;
  /** Takes the place of the padded box with the children. */
  renderCardContent?: ReactNode;
  children?: ReactNode;
  /** Told once at the beginning, and after every change. */
  onFoldingChange?: (isFolded: boolean) => void;
}

/** A white card; a press on its head folds away what it holds. */
export function FoldingCard({
  isFolding = false,
  title,
  showDividingLine = true,
  showFold = true,
  className,
  contentClassName,
  renderCardContent,
  children,
  onFoldingChange,
}: FoldingCardProps) {
  const [isFolded, setFolded] = useState(isFolding);
  const tell = usePersistFn(onFoldingChange);
  useEffect(() => {
    tell(isFolded);
  }, [isFolded, tell]);
  return (
    <View className={cn('rounded-xl bg-white', className)}>
      <Pressable
        role="button"
        aria-expanded={!isFolded}
        className={cn(
          'min-h-12 flex-row items-center justify-between gap-2 px-3 active:opacity-80',
          showDividingLine && !isFolded && 'border-b border-crease',
        )}
        onPress={() => setFolded(!isFolded)}
      >
        {isValidElement(title) ? (
          title
        ) : (
          <Text className="flex-1 text-base font-bold text-foreground">{title}</Text>
        )}
        {showFold && (
          <Icon name={getArrowOutline(isFolded ? 'down' : 'up')} className="size-3 fill-placeholder" />
        )}
      </Pressable>
      {!isFolded && (renderCardContent ?? <View className={cn('p-3', contentClassName)}>{children}</View>)}
    </View>
  );
}
