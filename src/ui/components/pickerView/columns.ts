export type PickerValue = string | number | boolean | null | undefined;

export interface PickerOption {
  label: string | number;
  value: PickerValue;
  /** Never chosen as a default of independent columns. */
  disabled?: boolean;
  /** The next column, where this option is chosen. */
  children?: PickerOption[];
}

/** One of several independent columns, with its own default. */
export interface PickerColumn {
  options: PickerOption[];
  defaultValue?: PickerValue;
}

/** One list, several independent ones, or a tree whose levels are the columns. */
export type PickerColumns = PickerOption[] | (PickerOption[] | PickerColumn)[];

export type PickerKind = 'single' | 'multiple' | 'cascade';

/** The kind of the data, which its first entry decides. */
export function getDataType(columns: PickerColumns): PickerKind {
  const first = columns[0];
  if (!first) return 'single';
  if ('children' in first) return 'cascade';
  return Array.isArray(first) || 'options' in first ? 'multiple' : 'single';
}

/** The value itself where it can be chosen, else the first that can; null where none can. */
export function findDefaultValue(value: PickerValue, options: PickerOption[]): PickerValue {
  const open = options.filter((option) => !option.disabled);
  if (open.some((option) => option.value === value)) return value;
  return open.length ? open[0]?.value : null;
}

/** The columns from a list downward along the first option of each. */
export function findNextAllColumns(options: PickerOption[]) {
  const columns: PickerOption[][] = [];
  const values: PickerValue[] = [];
  for (let level = options; level.length; level = level[0]?.children ?? []) {
    columns.push(level);
    values.push(level[0]?.value);
  }
  return { options: columns, values };
}

/** The columns of a tree along a path of values; below a value that is not there they are empty. */
export function findAllColumnsByValues(options: PickerOption[], values: PickerValue[]) {
  let level = options;
  return values.map((value) => {
    const column = level;
    level = column.find((option) => option.value === value)?.children ?? [];
    return column;
  });
}

type Built = [columns: PickerOption[][], defaults: PickerValue[], path: PickerValue[]];

/** The column lists of the data, the defaults of independent columns and the path of a tree. */
export function buildOptions(kind: PickerKind, columns: PickerColumns, values: PickerValue[]): Built {
  if (kind === 'multiple') {
    const entries = (columns as (PickerOption[] | PickerColumn)[]).map((entry) =>
      Array.isArray(entry) ? { options: entry, defaultValue: entry[0]?.value } : entry,
    );
    return [
      entries.map(({ options }) => options),
      entries.map(({ options, defaultValue }) => findDefaultValue(defaultValue, options)),
      [],
    ];
  }
  const options = columns as PickerOption[];
  if (kind === 'single') return [[options], [options[0]?.value], []];
  if (values.length) return [findAllColumnsByValues(options, values), [], values];
  const first = findNextAllColumns(options);
  return [first.options, [], first.values];
}

/** The values with the option of each column that has it. */
export const buildSelectedValue = (
  values: PickerValue[],
  columns: PickerOption[][],
): [PickerValue[], (PickerOption | undefined)[]] => [
  values,
  values.map((value, at) => columns[at]?.find((option) => option.value === value)),
];

/** The values after one column was turned; a tree's lower columns start at their first options. */
export function turnColumn(kind: PickerKind, values: PickerValue[], at: number, option: PickerOption) {
  const above = values.slice(0, at);
  const below = kind === 'cascade' ? findNextAllColumns(option.children ?? []).values : values.slice(at + 1);
  return [...above, option.value, ...below];
}
