import { useState } from 'react';
import { toggleValue } from '@/ui/toggleValue';

/** What the user has chosen of several, in the order of choosing; `onChange` is told of every change. */
export const useChosen = <Value>(onChange: (values: Value[]) => void) => {
  const [chosen, setChosen] = useState<Value[]>([]);
  const toggle = (value: Value) => {
    const next = toggleValue(chosen, value);
    setChosen(next);
    onChange(next);
  };
  return { chosen, toggle };
};
