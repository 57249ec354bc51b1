import { memo, type ReactNode } from 'react';
import { Text as PlainText, Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { TickBox } from '../checkbox/TickBox';
import { Icon } from '../icon/Icon';
import { Text } from '../text/Text';
import type { TreeOption, TreeSearchRow } from './treeOption';

export interface TreeItemProps {
  row: TreeSearchRow;
  /** The width in front of the row's content that shows its level. */
  indent?: number;
  /** Keeps the place of the expand icon, so that a node without one stands in line with its siblings. */
  keepsSwitcher?: boolean;
  multiple?: boolean;
  active?: boolean;
  disabled?: boolean;
  /** A node below this one is chosen. */
  labelHighlight?: boolean;
  open?: boolean;
  /** The row is a search result: its label shows where the keyword stands. */
  found?: boolean;
  renderSwitcherIcon?: () => ReactNode;
  onPress: (row: TreeOption) => void;
  /** Opens and closes the node; without it the row has no expand icon. */
  onToggle?: (row: TreeOption) => void;
}

const edge = 12;
/** The width of the expand icon with the gap behind it. */
const switcher = 24;

/** A row of the tree. It is drawn again only when something that it shows changes. */
export const TreeItem = memo(function TreeItem(props: TreeItemProps) {
  const { row, indent = 0, multiple = false, active = false, disabled = false, open = false } = props;
  const { onPress, onToggle } = props;
  const canOpen = onToggle !== undefined && hasChildren(row);
  const start = { paddingLeft: edge + indent + (props.keepsSwitcher && !canOpen ? switcher : 0) };
  return (
    <View className="min-h-[50px] flex-row">
      {canOpen && (
        <Pressable
          role="button"
          aria-label={`${open ? '收起' : '展开'}${row.label}`}
          aria-expanded={open}
          className="justify-center pr-2 active:opacity-80"
          hitSlop={{ left: 8, right: 8 }}
          style={start}
          onPress={() => onToggle(row)}
        >
          <Switcher row={row} open={open} renderIcon={props.renderSwitcherIcon} />
        </Pressable>
      )}
      <Pressable
        role={multiple ? 'checkbox' : 'radio'}
        aria-label={row.label}
        aria-checked={active}
        disabled={disabled}
        className="flex-1 flex-row items-center gap-3 pr-3 active:opacity-80"
        style={canOpen ? undefined : start}
        onPress={() => onPress(row)}
      >
        <View className="flex-1">
          <Label {...props} />
        </View>
        <Mark multiple={multiple} active={active} disabled={disabled} />
      </Pressable>
    </View>
  );
});

export const hasChildren = ({ children }: TreeOption) => Boolean(children?.length);

interface SwitcherProps {
  row: TreeOption;
  open: boolean;
  renderIcon?: () => ReactNode;
}

const Switcher = ({ row, open, renderIcon }: SwitcherProps) => (
  <View
    className={cn(
      'size-4 items-center justify-center rounded',
      row.switcherHighlight !== false && 'bg-primary/10',
    )}
    style={open && row.switcherIconRotatable !== false ? { transform: [{ rotate: '90deg' }] } : undefined}
  >
    {(row.renderSwitcherIcon ?? renderIcon)?.() ?? (
      <Icon name="chevron-small-right" className="size-3.5 fill-primary" />
    )}
  </View>
);

function Label({
  row,
  found = false,
  active = false,
  disabled = false,
  labelHighlight = false,
}: TreeItemProps) {
  if (found && !active) {
    const pieces = row.labels ?? [{ highlight: false, text: row.label }];
    return (
      <Text numberOfLines={1} className={cn('text-sm text-slate', disabled && 'text-note')}>
        {pieces.map(({ highlight, text }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces have no identity of their own.
          <PlainText key={position} className={highlight ? 'text-primary' : undefined}>
            {text}
          </PlainText>
        ))}
      </Text>
    );
  }
  if (row.render && !found) return row.render({ label: row.label, disabled, labelHighlight, active });
  return (
    <Text
      numberOfLines={1}
      className={cn(
        'text-[15px] text-ink',
        row.bold && 'font-bold',
        labelHighlight && 'text-primary',
        disabled && !hasChildren(row) && 'text-faint',
      )}
    >
      {row.label}
    </Text>
  );
}

function Mark({ multiple, active, disabled }: Record<'multiple' | 'active' | 'disabled', boolean>) {
  if (!multiple) {
    return active ? (
      <Icon name="check" className={cn('size-4 stroke-primary', disabled && 'stroke-faint')} />
    ) : null;
  }
  return <TickBox checked={active} className={cn('border-faint', disabled && 'opacity-50')} />;
}
