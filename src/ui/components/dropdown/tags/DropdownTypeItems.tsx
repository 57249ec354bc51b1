/*
 * Draws groups of tags and turns presses on them into a report by group key. Defaults and the
 * choice in force give the entries shown at first; from the first press on, the component's own
 * state replaces them. The two buttons pass their action and the current entries through one
 * debounced function, so a quick confirm and reset end in a single report. The caller hears of the
 * choice through that report, not at each press on a tag.
 */
import { useMemo, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { LibraryButton } from '../../button/LibraryButton';
import { logFailure } from '../../overlay/logFailure';
import { Text } from '../../text/Text';
import {
  defaultEntries,
  disposeSelectOptions,
  type FilterTypeOption,
  type FilterTypeOptions,
  groupsOf,
  hasDefaults,
  isChosen,
  mergeSelectedData,
  pressTag,
  selectedEntries,
  type TagEntry,
} from './tagChoice';

export type FilterAction = 'confirm' | 'cancel';

export interface FilterReport {
  action: FilterAction;
  /** By group key: no value, one value, or a list of none or several. */
  result: Record<string, unknown>;
}

export interface DropdownTypeItemsProps {
  options: FilterTypeOptions;
  /** The choice in force, by group key. */
  selectedData?: Record<string, unknown> | null;
  /** After a reset the panel starts from the groups' defaults, whatever `selectedData` holds. */
  lastAction?: FilterAction;
  /**
   * Left out, the label is 确定筛选; an explicit null gets past the parameter default and gives the
   * shorter 确定.
   */
  confirmText?: string | null;
  cancelText?: string | null;
  onValueChange?: (report: FilterReport) => void;
}

/** Groups of tags with a button that reports the choice and one that sets it back. */
export function DropdownTypeItems({
  options,
  selectedData,
  lastAction,
  confirmText = '确定筛选',
  cancelText = '清空筛选',
  onValueChange,
}: DropdownTypeItemsProps) {
  const groups = useMemo(() => groupsOf(options), [options]);
  const defaults = defaultEntries(groups);
  // Undefined until the first press or reset, and while it is, the entries follow the props. The
  // first press builds on the entries shown, so with `b` in force for a multiple group, pressing
  // `c` gives `b` and `c`. Later changes to `selectedData` no longer show.
  const [changed, setChanged] = useState<readonly TagEntry[]>();
  const entries =
    changed ??
    (lastAction === 'cancel' ? defaults : mergeSelectedData(defaults, selectedEntries(groups, selectedData)));

  // Both buttons share this one timer, and `held` carries the entries as they were when the button
  // was pressed.
  const report = useDebounce(
    (action: FilterAction, held: readonly TagEntry[]) => {
      const isReset = action === 'cancel';
      // Without any default the state becomes an empty list, not undefined, which would bring
      // `selectedData` back. No tag is then marked, not even one without a value, since a group
      // with no entry has nothing chosen.
      if (isReset) setChanged(hasDefaults(groups) ? defaults : []);
      try {
        // A reset reports the defaults, so a group without one still has its key, holding
        // undefined. A list of one is unwrapped: `['b']` is reported as `'b'`, while an empty list
        // stays a list.
        onValueChange?.({ action, result: disposeSelectOptions(isReset ? defaults : held) });
      } catch (error) {
        // The error ends here, in the log, and the tags stay usable for another try.
        logFailure('DropdownTypeItems', error);
      }
    },
    200,
    lastOfBurst,
  );

  // Has to come after the hooks, which must run in the same order at each render.
  if (!options?.length) return null;
  return (
    <>
      <ScrollView className="shrink grow-0" contentContainerClassName="gap-6" bounces={false}>
        {groups.map((group) => (
          <TagGroup
            key={group.titleKey}
            group={group}
            entries={entries}
            onPress={(value) => setChanged((previous = entries) => pressTag(group, previous, value))}
          />
        ))}
      </ScrollView>
      <View className="mt-6 flex-row gap-3">
        <LibraryButton
          size="xs"
          variant="secondary"
          className="flex-1 px-2"
          onPress={() => report('cancel', entries)}
        >
          <Text numberOfLines={1}>{cancelText ?? '重置'}</Text>
        </LibraryButton>
        <LibraryButton size="xs" className="flex-1 px-2" onPress={() => report('confirm', entries)}>
          <Text numberOfLines={1}>{confirmText ?? '确定'}</Text>
        </LibraryButton>
      </View>
    </>
  );
}

interface TagGroupProps {
  group: FilterTypeOption;
  entries: readonly TagEntry[];
  onPress: (value: unknown) => void;
}

function TagGroup({ group, entries, onPress }: TagGroupProps) {
  const { title, titleKey, items, className, customizeNode } = group;
  return (
    <View className={className}>
      {title ? <Text className="mb-3 font-medium">{title}</Text> : null}
      <View className="flex-row flex-wrap gap-x-2 gap-y-3">
        {items.map(({ label, value }) => {
          // Compared strictly: a tag without a value is chosen when its group's entry holds
          // undefined, but not when it holds null.
          const chosen = isChosen(group, entries, value);
          return (
            <Pressable
              key={label}
              role={group.multiple ? 'checkbox' : 'radio'}
              aria-checked={chosen}
              className={cn('rounded-md px-4 py-2 active:opacity-80', chosen ? 'bg-primary' : 'bg-black/5')}
              onPress={() => onPress(value)}
            >
              <Text className={cn('text-sm', chosen ? 'text-white' : 'text-label')}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
      {customizeNode?.({
        items,
        value: entries.find((entry) => entry.titleKey === titleKey)?.value,
        onChange: onPress,
      })}
    </View>
  );
}
