/*
 * Draws a pressable field with the current option's label and opens the selector popup on a press.
 * The field keeps no choice of its own: a new one goes to `onChange`, and the label changes only
 * when the caller passes the new `value` back.
 */
import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Icon } from '../icon/Icon';
import { LibrarySeparator } from '../separator/LibrarySeparator';
import { Text } from '../text/Text';
import type { TreeOption, TreeValue } from '../tree/treeOption';
import { SelectorInstance } from './SelectorInstance';

export interface SelectorTextProps {
  title?: string;
  value?: TreeValue | null;
  /** Only a top-level option's label is shown. */
  options: readonly TreeOption[];
  onChange?(value: TreeValue | null | undefined, nodes: (TreeOption | undefined)[]): void;
  arrowName?: string;
  /** Draws a line in front of the label. */
  divider?: boolean;
  containerClassName?: string;
  textClassName?: string;
}

/** A small field that shows the chosen option and opens the popup. */
export function SelectorText({
  title,
  value,
  options,
  onChange,
  arrowName = 'arrowDown',
  divider = true,
  containerClassName,
  textClassName,
}: SelectorTextProps) {
  // Guards against a second popup: a press is ignored while the promise of the one before is
  // pending.
  const { run } = useRunOnce();
  const open = () => {
    // Turning away rejects the promise. The catch turns that into a normal end, so no unhandled
    // rejection is left and the field can be pressed again.
    run(() =>
      SelectorInstance({
        title,
        options,
        value,
        // The popup's type also allows a list, while this field deals in one value, so a list is
        // cut to its first entry.
        onChange: (next, nodes) => onChange?.(Array.isArray(next) ? next[0] : next, nodes),
      }).catch(() => undefined),
    );
  };
  return (
    <Pressable
      role="button"
      className={cn('flex-row items-center gap-1.5 active:opacity-80', containerClassName)}
      hitSlop={8}
      onPress={open}
    >
      {divider && <LibrarySeparator orientation="vertical" />}
      <Text className={cn('text-placeholder', textClassName)}>
        {options.find((option) => option.value === value)?.label ?? ''}
      </Text>
      <Icon name={arrowName} className="size-4 fill-placeholder" />
    </Pressable>
  );
}
