/** A text, also where a service sends a number; none in place of anything else. */
export const soundText = (value: unknown) => {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
};

/** A number, also where a service sends a text; 0 in place of anything else. */
export const soundNumber = (value: unknown) => Number(value) || 0;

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
