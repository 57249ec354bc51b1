import type { ReactNode } from 'react';
import { toggleValue } from '@/ui/toggleValue';

export interface FilterTag {
  label: string;
  /** Absent for "全部". */
  value?: unknown;
}

/** One group of tags. */
export interface FilterTypeOption {
  title?: string;
  /** The key of the group's value in reports. */
  titleKey: string;
  items: readonly FilterTag[];
  /** Several tags can be chosen; the value is then a list. */
  multiple?: boolean;
  /** The value at first and after a reset. */
  defaultValue?: unknown;
  className?: string;
  /** Draws more beneath the tags; its `onChange` acts as a press on a tag of that value. */
  customizeNode?: (group: {
    items: readonly FilterTag[];
    value: unknown;
    onChange: (value: unknown) => void;
  }) => ReactNode;
}

/** Callers leave a group out by giving an empty record. */
export type FilterTypeOptions = readonly (FilterTypeOption | Record<string, never>)[];

/** The value of one group. */
export interface TagEntry {
  titleKey: string;
  value: unknown;
}

export const groupsOf = (options: FilterTypeOptions | undefined): FilterTypeOption[] =>
  Array.isArray(options) ? options.filter((option) => Object.keys(option).length > 0) : [];

/** Reports give a list of one tag as the bare tag, and owners hand that back. */
const toGroupValue = (value: unknown, multiple?: boolean) =>
  multiple && value !== undefined && value !== null && !Array.isArray(value) ? [value] : value;

export const defaultEntries = (groups: readonly FilterTypeOption[]): TagEntry[] =>
  groups.map(({ titleKey, multiple, defaultValue }) => ({
    titleKey,
    value: !multiple && Array.isArray(defaultValue) ? defaultValue[0] : toGroupValue(defaultValue, multiple),
  }));

export const hasDefaults = (groups: readonly FilterTypeOption[]) =>
  groups.some(({ defaultValue }) => defaultValue !== undefined);

/** The entries of the groups' keys in `selectedData`; a key that holds nothing counts as chosen too. */
export const selectedEntries = (
  groups: readonly FilterTypeOption[],
  selectedData?: Record<string, unknown> | null,
): TagEntry[] =>
  groups
    .filter(({ titleKey }) => selectedData && titleKey in selectedData)
    .map(({ titleKey, multiple }) => ({ titleKey, value: toGroupValue(selectedData?.[titleKey], multiple) }));

/** The defaults, each with the value that `selected` has for its key in its place. */
export const mergeSelectedData = (defaults: readonly TagEntry[], selected: readonly TagEntry[]): TagEntry[] =>
  defaults.map((entry) => selected.find(({ titleKey }) => titleKey === entry.titleKey) ?? entry);

export const isChosen = (group: FilterTypeOption, entries: readonly TagEntry[], value: unknown) => {
  const entry = entries.find(({ titleKey }) => titleKey === group.titleKey);
  if (!entry) return false;
  return group.multiple ? Array.isArray(entry.value) && entry.value.includes(value) : entry.value === value;
};

/** The entries after a press on a tag of the group. */
export function pressTag(
  { titleKey, multiple }: FilterTypeOption,
  entries: readonly TagEntry[],
  value: unknown,
): TagEntry[] {
  const others = entries.filter((entry) => entry.titleKey !== titleKey);
  if (!multiple) return [...others, { titleKey, value }];
  const held = entries.find((entry) => entry.titleKey === titleKey)?.value;
  const list: unknown[] = Array.isArray(held) ? held : [];
  return [...others, { titleKey, value: toggleValue(list, value) }];
}

/** The record that is reported: by key no value, one value, or a list of none or several. */
export function disposeSelectOptions(entries: readonly TagEntry[]): Record<string, unknown> {
  const lists = new Map<string, unknown[]>();
  for (const { titleKey, value } of entries) {
    const list = lists.get(titleKey);
    if (list) list.push(value);
    else lists.set(titleKey, Array.isArray(value) ? [...value] : [value]);
  }
  return Object.fromEntries([...lists].map(([key, list]) => [key, list.length === 1 ? list[0] : list]));
}
