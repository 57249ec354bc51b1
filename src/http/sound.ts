import { isPlainObject, pull } from 'es-toolkit';

/**
 * The same value. A field that a service has no value for comes as null, and the app knows absent values only. The field
 * stays: a record without any says something else. An empty entry of a list is taken out.
 */
export const clearNulls = <Value>(value: Value): Value => {
  if (Array.isArray(value)) {
    pull(value, [null]);
    value.forEach(clearNulls);
  } else if (isPlainObject(value)) {
    const record: Record<PropertyKey, unknown> = value;
    for (const [name, member] of Object.entries(record)) {
      if (member === null) record[name] = undefined;
      else clearNulls(member);
    }
  }
  return value;
};

/** A text, also where a service sends a number; none in place of anything else. */
export const soundText = (value: unknown) => {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
};

/** A number, also where a service sends a text; 0 in place of anything else. */
export const soundNumber = (value: unknown) => Number(value) || 0;

/** A function; none in place of anything else. Only the app itself can give one. */
export const soundAction = <Action extends (...args: never[]) => unknown>(value?: Action) =>
  typeof value === 'function' ? value : undefined;

/** The records of a list; none where a service sends no list. */
export const soundList = <Entry extends object>(value: unknown): Entry[] =>
  Array.isArray(value) ? value.filter((entry) => entry !== null && typeof entry === 'object') : [];

/** The record with its named members as texts. The screens that read them would fail at anything else. */
export const withTexts = <Data extends object, Name extends keyof Data>(record: Data, ...names: Name[]) => ({
  ...record,
  ...Object.fromEntries(
    names.filter((name) => name in record).map((name) => [name, soundText(record[name])]),
  ),
});
