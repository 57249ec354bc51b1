import dayjs from 'dayjs';
import { type ReactNode, useMemo } from 'react';
import { Pressable } from 'react-native';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import type { DropdownOption } from '@/ui/components/dropdown/options/dropdownOption';
import type { FilterTypeOptions } from '@/ui/components/dropdown/tags/tagChoice';
import { LibrarySeparator } from '@/ui/components/separator/LibrarySeparator';

/** An entry to choose. One without a value stands for no choice. */
interface SearchEntry {
  label: string;
  value?: string | number;
  children?: readonly SearchEntry[];
}

interface Control {
  /** The member of the bar's value that the control shows and changes. */
  dataIndex: string;
  /** The title while nothing is chosen. */
  placeholder?: string;
}

interface ItemOption extends Control {
  type?: 'Item';
  itemOptions?: readonly SearchEntry[];
  search?: boolean;
  /** A tap on the chosen entry clears the choice. */
  cancellable?: boolean;
  /** The entries are on their way. */
  loading?: boolean;
  /** They could not be loaded: a press asks for them again, instead of showing none. */
  reload?: () => void;
}

interface MultipleOption extends Control {
  type: 'Multiple';
  itemOptions?: readonly SearchEntry[];
  search?: boolean;
}

interface TimeOption extends Control {
  type: 'Time';
  /** A pair of dates, or one. */
  method?: 'Range' | 'Single';
  /** The date format of the title and the wheel. */
  mode?: string;
}

interface ButtonOption extends Control {
  type: 'Button';
  itemOptions?: FilterTypeOptions;
  /** A line stands before the button. */
  divider?: boolean;
  /** Takes the place of the button; a tap opens its panel. */
  children?: ReactNode;
}

/** One control of the bar. */
export type SearchOption = ItemOption | MultipleOption | TimeOption | ButtonOption;

/** What is chosen, by the controls' `dataIndex`. */
export type SearchValue = Record<string, unknown>;

interface SearchProps {
  /** From left to right. */
  options?: readonly SearchOption[];
  value: SearchValue;
  onSearchParamsChange: (value: SearchValue) => void;
  /** What the reset of a span restores; the last seven days without it. Null: today. */
  timeInitialValue?: DateRange | null;
  /** Off: any date can be chosen, not only those within 90 days of the present choice. */
  hasTimeBounds?: boolean;
  titleTextClassName?: string;
}

interface ControlProps<Option> {
  option: Option;
  value: unknown;
  onChange: (value: unknown) => void;
}

/** The panel needs a value for each entry. */
const noChoice = '';

const toDropdown = (entries: readonly SearchEntry[] = []): DropdownOption<string | number>[] =>
  entries.map(({ label, value = noChoice, children }) => ({
    label,
    value,
    children: children && toDropdown(children),
  }));

function ItemControl({ option, value, onChange }: ControlProps<ItemOption>) {
  const { itemOptions, ...settings } = option;
  const options = useMemo(() => toDropdown(itemOptions), [itemOptions]);
  if (settings.reload) return <Dropdown.Text title={settings.placeholder} onPress={settings.reload} />;
  return (
    <Dropdown.Item
      options={options}
      value={value as string | number | null | undefined}
      placeholder={settings.placeholder}
      search={settings.search}
      cancellable={settings.cancellable}
      loading={settings.loading}
      onChange={(chosen) => onChange(chosen === noChoice ? undefined : chosen)}
    />
  );
}

function MultipleControl({ option, value, onChange }: ControlProps<MultipleOption>) {
  const { itemOptions, placeholder, search } = option;
  const options = useMemo(() => toDropdown(itemOptions), [itemOptions]);
  return (
    <Dropdown.Multiple
      options={options}
      value={value as (string | number)[] | null | undefined}
      placeholder={placeholder}
      search={search}
      onChange={(chosen) => onChange(chosen)}
    />
  );
}

const reach = 90;

/** How far the wheel turns from the present choice. */
export const timeBounds = (value: unknown) => {
  const [start, end] = Array.isArray(value) ? value : [];
  return {
    min: dayjs(start ?? undefined)
      .subtract(reach, 'day')
      .toDate(),
    max: dayjs(end ?? undefined)
      .add(reach, 'day')
      .toDate(),
  };
};

const lastSevenDays = (): DateRange => [dayjs().subtract(6, 'day').toDate(), new Date()];

interface TimeControlProps extends ControlProps<TimeOption> {
  initialValue?: DateRange | null;
  isBounded: boolean;
}

function TimeControl({ option, value, onChange, initialValue, isBounded }: TimeControlProps) {
  const { method = 'Range', mode, placeholder } = option;
  const key = Array.isArray(value) ? value.map(Number).join() : '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same days in another pair are no change.
  const bounds = useMemo(() => (isBounded ? timeBounds(value) : {}), [isBounded, key]);
  const common = { mode, placeholder, ...bounds, onConfirm: onChange };
  return method === 'Single' ? (
    <Dropdown.Time {...common} method="Single" value={value as Date | undefined} />
  ) : (
    <Dropdown.Time
      {...common}
      method="Range"
      titleFormat={mode ? undefined : 'M/D'}
      titleClassName="flex-[1.25]"
      value={value as DateRange | undefined}
      initialValue={initialValue === undefined ? lastSevenDays() : initialValue}
    />
  );
}

function ButtonControl({ option, value, onChange }: ControlProps<ButtonOption>) {
  const { itemOptions = [], divider, children } = option;
  return (
    <>
      {divider && <LibrarySeparator orientation="vertical" className="h-4" />}
      <Dropdown.Button
        options={itemOptions}
        selectedData={value as Record<string, unknown> | undefined}
        onValueChange={({ result }) => onChange(result)}
      >
        {children
          ? ({ handleShowPanel }) => (
              <Pressable role="button" className="active:opacity-80" onPress={handleShowPanel}>
                {children}
              </Pressable>
            )
          : undefined}
      </Dropdown.Button>
    </>
  );
}

interface AnyControlProps extends ControlProps<SearchOption>, Pick<SearchProps, 'timeInitialValue'> {
  hasTimeBounds: boolean;
}

function AnyControl({ option, timeInitialValue, hasTimeBounds, ...held }: AnyControlProps) {
  switch (option.type) {
    case 'Multiple':
      return <MultipleControl {...held} option={option} />;
    case 'Time':
      return (
        <TimeControl {...held} option={option} initialValue={timeInitialValue} isBounded={hasTimeBounds} />
      );
    case 'Button':
      return <ButtonControl {...held} option={option} />;
    default:
      return <ItemControl {...held} option={option} />;
  }
}

/** A row of drop-down filters above a list; its owner holds what is chosen. */
export const Search = ({
  options = [],
  value,
  onSearchParamsChange,
  timeInitialValue,
  hasTimeBounds = true,
  titleTextClassName = 'text-xs',
}: SearchProps) => (
  <Dropdown className="pl-2" divider titleTextClassName={titleTextClassName} iconClassName="size-3">
    {options.map((option) => (
      <AnyControl
        key={option.dataIndex}
        option={option}
        value={value[option.dataIndex]}
        timeInitialValue={timeInitialValue}
        hasTimeBounds={hasTimeBounds}
        onChange={(next) => onSearchParamsChange({ ...value, [option.dataIndex]: next })}
      />
    ))}
  </Dropdown>
);
