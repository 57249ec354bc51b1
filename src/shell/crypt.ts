import { randomText } from '@/platform/random';

const sealed = new Map<string, string>();

/**
 * Seals a value behind a text that says nothing to whoever carries it. It opens only in the run that sealed it,
 * so a page can pass the text on but neither read nor make one.
 */
export const encrypt = (value: unknown) => {
  const text = randomText(32);
  sealed.set(text, JSON.stringify(value));
  return text;
};

export const decrypt = <Value>(text: string): Value => {
  const value = sealed.get(text);
  if (value === undefined) throw new Error('参数无效或已过期');
  return JSON.parse(value);
};
