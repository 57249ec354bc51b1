import { ScrollView, View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { type CheckboxProps, SingleCheckbox } from './SingleCheckbox';

export interface CheckboxOption extends Omit<CheckboxProps, 'value'> {
  value?: unknown;
}

export interface CheckboxGroupProps extends ViewProps {
  options: readonly CheckboxOption[];
  /** The choice is a list, the newest first. */
  multiple?: boolean;
  value?: unknown;
  defaultValue?: unknown;
  /** Told the choice and its options; both absent when a single choice is cleared. */
  onChange?(value: unknown, options: CheckboxOption[] | undefined): void;
  editable?: boolean;
  /** Single choice: a press on the chosen option clears the choice. */
  deselect?: boolean;
  direction?: 'horizontal' | (string & {});
  wrap?: boolean;
  /** A row that does not wrap scrolls sideways. */
  scrollable?: boolean;
  labelTextClassName?: string | null;
  checkboxLabelTextClassName?: string;
}

/** A value that is absent or no list yet is an empty choice. */
const asList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** Half the gap between two boxes, so that none takes a press from its neighbour. */
const reach = { row: 4, column: 8 };

/** Options of which one or several can be checked. */
export function CheckboxGroup(props: CheckboxGroupProps) {
  const {
    options,
    multiple = false,
    value: _value,
    defaultValue: _defaultValue,
    onChange: _onChange,
    editable = true,
    deselect = true,
    direction,
    wrap = false,
    scrollable = false,
    labelTextClassName,
    checkboxLabelTextClassName,
    className,
    ...block
  } = props;
  const [choice, setChoice] = useControllableValue<unknown>(props);
  const isChosen = (value: unknown) => (multiple ? asList(choice).includes(value) : choice === value);

  const press = (value: unknown, checked: boolean) => {
    if (!editable) return;
    if (multiple) {
      const others = asList(choice).filter((other) => other !== value);
      const next = checked ? [value, ...others] : others;
      setChoice(
        next,
        next.map((chosen) => ({ ...options.find((option) => option.value === chosen) })),
      );
    } else if (checked) {
      setChoice(
        value,
        options.filter((option) => option.value === value),
      );
    } else if (deselect) {
      setChoice(undefined, undefined);
    }
  };

  const isRow = direction === 'horizontal';
  const boxes = (
    <View className={cn('gap-4', isRow && 'flex-row gap-2', wrap && 'flex-wrap', className)} {...block}>
      {options.map(({ value, ...option }) => (
        <SingleCheckbox
          key={String(value)}
          hitSlop={isRow ? reach.row : reach.column}
          {...option}
          labelTextClassName={cn(labelTextClassName ?? checkboxLabelTextClassName, option.labelTextClassName)}
          activeValue={value}
          inactiveValue={null}
          value={isChosen(value) ? value : null}
          onChange={(next) => press(value, next !== null)}
        />
      ))}
    </View>
  );
  return isRow && scrollable && !wrap ? (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} className="grow-0">
      {boxes}
    </ScrollView>
  ) : (
    boxes
  );
}
