import type { StrategyCheckItem } from '../task/records';

/** The head of a check item: its tags, its standards and the question. */
export const CheckItemInfo = (_: { data: StrategyCheckItem }) => null;
