import type { CheckItemResultProps } from '../itemProps';

/** What was recorded for a check item. */
export const CheckItemResult = (_: CheckItemResultProps) => null;
