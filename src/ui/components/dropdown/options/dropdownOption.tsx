import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '../../text/Text';
import { flattenDeepWidthChildren } from '../../tree/treeNodes';
import type { TreeOption, TreeValue } from '../../tree/treeOption';
import { DropdownBadge, type DropdownBadgeProps } from './DropdownBadge';

export interface DropdownOption<Value extends TreeValue = TreeValue> extends TreeOption<Value> {
  children?: readonly DropdownOption<Value>[] | null;
  /** Drawn after the label in the panel: a dot for true, else the count. */
  badge?: DropdownBadgeProps['count'];
}

/** The last node of the value; nodes below one that has it do not count. */
export function findTitleNode<Value extends TreeValue>(
  options: readonly DropdownOption<Value>[],
  value: unknown,
): DropdownOption<Value> | undefined {
  let last: DropdownOption<Value> | undefined;
  for (const option of options) {
    last = (option.value === value ? option : findTitleNode(option.children ?? [], value)) ?? last;
  }
  return last;
}

/** The labels of the chosen nodes, in the order of the tree. */
export function joinLabels(options: readonly DropdownOption[], values: readonly TreeValue[]) {
  const chosen = new Set(values);
  return flattenDeepWidthChildren(options)
    .filter((node) => chosen.has(node.value))
    .map((node) => node.label)
    .join('、');
}

/** The nodes as the panel's tree shows them: every one can be chosen, and a badge follows its label. */
export const toTreeRows = (options: readonly DropdownOption[]): TreeOption[] =>
  options.map(({ label, value, children, badge }) => ({
    label,
    value,
    children: toTreeRows(children ?? []),
    ...(badge !== undefined &&
      badge !== null && {
        render: ({ labelHighlight }) => (
          <View className="flex-row items-center gap-1.5">
            <Text
              numberOfLines={1}
              className={cn('shrink text-[15px] text-ink', labelHighlight && 'text-primary')}
            >
              {label}
            </Text>
            <DropdownBadge count={badge} />
          </View>
        ),
      }),
  }));
