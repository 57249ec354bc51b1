/*
 * Lets the user set hours, minutes and seconds on three wheels and returns them without a date.
 * The wheels are reset from `value` whenever the sheet opens or closes or `value` changes.
 */
import type { Dayjs } from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { PickerView } from '@/ui/components/pickerView/PickerView';
import { settleWheels } from '@/ui/components/pickerView/Wheel';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Modal } from '../player/sheets/Modal';

interface TimeOfDay {
  hours: number;
  minutes: number;
  seconds: number;
}

interface TimeSelectProps {
  open: boolean;
  value: Dayjs;
  onCanceled: () => void;
  onCompleted: (time: TimeOfDay) => void;
}

const upTo = (count: number) =>
  Array.from({ length: count }, (_, value) => ({ label: String(value), value }));
/**
 * Same order as `valuesOf`: 13:05:09 is [13, 5, 9].
 */
const columns = [upTo(24), upTo(60), upTo(60)];

const valuesOf = (time: Dayjs) => [time.hour(), time.minute(), time.second()];

/** The choice of the moment from which a recording plays. */
export function TimeSelect({ open, value, onCanceled, onCompleted }: TimeSelectProps) {
  const [values, setValues] = useState(() => valuesOf(value));
  // Holds the same values as the state but can be read at once, whereas the state shows a change
  // only at the next render.
  const latest = useRef(values);
  const turnTo = usePersistFn((next: number[]) => {
    latest.current = next;
    setValues(next);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening starts from the value.
  useEffect(() => turnTo(valuesOf(value)), [open, value, turnTo]);

  // The wheels are settled first, and the ref is read after that, so a value reported through
  // `turnTo` while settling still counts.
  const complete = () => {
    settleWheels();
    const [hours = 0, minutes = 0, seconds = 0] = latest.current;
    onCanceled();
    onCompleted({ hours, minutes, seconds });
  };
  return (
    <Modal open={open} title="开始播放时间" onCanceled={onCanceled} onCompleted={complete}>
      <PickerView columns={columns} value={values} onChange={(chosen) => turnTo(chosen.map(Number))} />
    </Modal>
  );
}
