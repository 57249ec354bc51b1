import { isEqual } from 'es-toolkit/predicate/isEqual';
import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '@/ui/hooks/useLatest';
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
          const isGiven = isControlled && value !== undefined;
          return isGiven || list.some((option) => option.value === value) ? value : defaults[at];
        });

  // Two wheels may come to rest before the next drawing: the second one adds to the first.
  const latest = useLatest(values);
  const reported = useRef<PickerValue[]>([]);
  const report = (next: PickerValue[]) => {
    reported.current = next;
    const [nextLists] = buildOptions(kind, columns, next);
    props.onChange?.(...buildSelectedValue(next, nextLists));
  };
  // Nobody else knows the selection that the wheels start with, nor the one that new columns bring.
  useEffect(() => {
    if (isControlled || isEqual(values, reported.current)) return;
    if (lists.some((list) => list.length)) report(values);
  });

  const turn = (at: number, option: PickerOption) => {
    const next = turnColumn(kind, latest.current, at, option);
    latest.current = next;
    // Draws again even where the owner holds the values, so that a wheel turns back from a refused row.
    setOwn(next);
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
