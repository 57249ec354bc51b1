/*
 * Offers a fixed table of paces and holds the pick locally until it is confirmed. Confirming first
 * writes the rate to the shared status, then gives the owner the form that the SDK of this
 * platform takes.
 */
import { useEffect, useState } from 'react';
import { phone } from '@/platform/phone';
import { _useVideoStatus as useVideoStatus } from '../useVideoStatus';
import { Cell } from './Cell';
import { Modal } from './Modal';

/**
 * The codes do not rise with the rates, so they cannot be computed: 0.5 has code 3, but 2 has code
 * 2.
 */
const rates = [
  { rate: '0.125', androidCode: 7 },
  { rate: '0.25', androidCode: 5 },
  { rate: '0.5', androidCode: 3 },
  { rate: '1', androidCode: 1 },
  { rate: '2', androidCode: 2 },
  { rate: '4', androidCode: 4 },
  { rate: '8', androidCode: 6 },
];

interface RateProps {
  open: boolean;
  onCanceled: () => void;
  /** Takes what the cameras' SDK knows the rate by: a code on Android, the rate itself on an iPhone. */
  onCompleted: (rate: number) => void;
}

/** The choice of a recording's pace. */
export function Rate({ open, onCanceled, onCompleted }: RateProps) {
  const rate = useVideoStatus((status) => status.rate);
  const changeRale = useVideoStatus((status) => status.changeRale);
  const [picked, setPicked] = useState<(typeof rates)[number]>();

  // Each opening starts again from the rate in use, which drops a pick that was cancelled.
  useEffect(() => {
    if (open) setPicked(rates.find((row) => Number(row.rate) === rate));
  }, [open, rate]);

  const complete = () => {
    if (!picked) return;
    changeRale(Number(picked.rate));
    // For "8" this is 6 on Android and 8 elsewhere.
    onCompleted(phone.os === 'android' ? picked.androidCode : Number(picked.rate));
  };

  return (
    <Modal open={open} title="倍速播放" onCanceled={onCanceled} onCompleted={complete}>
      {rates.map((row) => (
        <Cell
          key={row.rate}
          isActive={row === picked}
          title={`${row.rate}倍`}
          className="active:opacity-60"
          onPress={() => setPicked(row)}
        />
      ))}
    </Modal>
  );
}
