import type { ReviewItemProps } from '../itemProps';

/** The editor with which a check item is reviewed. */
export const ReviewItem = (_: ReviewItemProps) => null;
