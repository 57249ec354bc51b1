import type { ReviewItemResultProps } from '../itemProps';

/** The reviews that a check item has. */
export const ReviewItemResult = (_: ReviewItemResultProps) => null;
