import { useState } from 'react';
import { usePersistFn } from './usePersistFn';

interface Options<Value> {
  defaultValue?: Value;
  defaultValuePropName?: string;
  valuePropName?: string;
  trigger?: string;
}

/**
 * A value that its owner holds when the value property is present, even holding undefined, and that is kept here
 * otherwise. Every change is reported with the arguments given to the setter.
 */
export function useControllableValue<Value>(props: object, options: Options<Value> = {}) {
  const {
    defaultValue,
    defaultValuePropName = 'defaultValue',
    valuePropName = 'value',
    trigger = 'onChange',
  } = options;
  const given = props as Record<string, unknown>;
  const isControlled = valuePropName in given;
  const [inner, setInner] = useState(
    () =>
      (isControlled
        ? given[valuePropName]
        : defaultValuePropName in given
          ? given[defaultValuePropName]
          : defaultValue) as Value,
  );
  const change = usePersistFn((value: Value, ...further: unknown[]) => {
    if (!isControlled) setInner(value);
    (given[trigger] as ((...args: unknown[]) => void) | undefined)?.(value, ...further);
  });
  return [isControlled ? (given[valuePropName] as Value) : inner, change] as const;
}
