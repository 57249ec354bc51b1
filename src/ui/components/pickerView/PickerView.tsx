import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Loading } from '../loading/Loading';
import {
  buildOptions,
  buildSelectedValue,
  getDataType,
  type PickerColumns,
  type PickerOption,
  type PickerValue,
  turnColumn,
} from './columns';
import { Wheel } from './Wheel';

export interface PickerViewProps {
  columns: PickerColumns;
  /** The selected value of each column, when the owner holds them. */
  value?: PickerValue[];
  defaultValue?: PickerValue[];
  loading?: boolean;
  itemHeight?: number;
  visibleItemCount?: number;
  testID?: string;
  /** Told what the user turns to and, unless the owner holds the values, the first selection. */
  onChange?: (values: PickerValue[], options: (PickerOption | undefined)[]) => void;
}

/** Columns of options, each turned like a wheel. */
export function PickerView(props: PickerViewProps) {
  const { columns, defaultValue, loading = false, itemHeight = 44, visibleItemCount = 5, testID } = props;
  const isControlled = 'value' in props;
  const [own, setOwn] = useState(defaultValue ?? []);
  const wanted = (isControlled ? props.value : own) ?? [];
  const kind = getDataType(columns);
  const path = kind === 'cascade' ? wanted : undefined;
  const [lists, defaults, first] = useMemo(
    () => buildOptions(kind, columns, path ?? []),
    [kind, columns, path],
  );
  const values =
    kind === 'cascade'
      ? first
      : lists.map((list, at) => {
          const value = wanted[at];
          return isControlled || list.some((option) => option.value === value) ? value : defaults[at];
        });

  const report = usePersistFn((next: PickerValue[]) => {
    const [nextLists] = buildOptions(kind, columns, next);
    props.onChange?.(...buildSelectedValue(next, nextLists));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first selection is reported unasked.
  useEffect(() => {
    if (!isControlled) report(values);
  }, []);

  const turn = (at: number, option: PickerOption) => {
    const next = turnColumn(kind, values, at, option);
    if (!isControlled) setOwn(next);
    report(next);
  };

  return (
    <View className="flex-row bg-white px-2" testID={testID}>
      {lists.map((options, at) => (
        <Wheel
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its position.
          key={at}
          options={options}
          value={values[at]}
          itemHeight={itemHeight}
          visibleItemCount={visibleItemCount}
          onTurn={(option) => turn(at, option)}
        />
      ))}
      {loading && (
        <View className="absolute inset-0 items-center justify-center bg-white/60">
          <Loading />
        </View>
      )}
    </View>
  );
}
