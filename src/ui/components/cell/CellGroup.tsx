import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';
import type { CellMarks } from './Cell';

export interface CellGroupProps {
  title?: string;
  desc?: string;
  titleSlot?: ReactNode;
  descSlot?: ReactNode;
  className?: string;
  children?: ReactNode;
}

/** Rows in a rounded white block under an optional heading. Only direct children draw dividers. */
export function CellGroup({
  title = '',
  desc = '',
  titleSlot,
  descSlot,
  className,
  children,
}: CellGroupProps) {
  const hasDesc = Boolean(descSlot || desc);
  return (
    <View className="w-full">
      {titleSlot ??
        (title ? (
          <Text className={cn('mt-5 px-2.5 text-sm text-steel', hasDesc && 'mb-2')}>{title}</Text>
        ) : null)}
      {descSlot ?? (desc ? <Text className="px-2.5 text-xs text-steel">{desc}</Text> : null)}
      <View className={cn('my-3 overflow-hidden rounded-lg bg-white', className)}>{markRows(children)}</View>
    </View>
  );
}

/** Tells each row that it stands in a group, and the last one so; empty slots among them do not count. */
function markRows(children: ReactNode): ReactNode {
  if (!Array.isArray(children) && !isValidElement(children)) return children;
  const rows = Children.toArray(children).filter((row) => isValidElement<CellMarks>(row));
  return rows.map((row, place) =>
    row.type === Fragment ? row : cloneElement(row, { cellGroup: true, isLast: place === rows.length - 1 }),
  );
}
