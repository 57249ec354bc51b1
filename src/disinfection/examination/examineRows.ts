/*
 * Turns a worksheet into what the examination list draws: the tabs of its categories and a flat
 * array of header and item rows. examineRows keeps the categories and their folds, while foundRows
 * gives bare items that match a text; both pick categories by tab and items by the same filter. A
 * missing worksheet yields only the tab of all and no rows.
 */
import type { DisinfectionCategory, DisinfectionCheckItem, DisinfectionWorksheet } from '../types';

/** The tab that stands for all categories of a worksheet. */
export const allTab = '-1';

export type ExamineRow =
  | { kind: 'category'; key: string; name: string; count: string; isOpen: boolean }
  | { kind: 'item'; key: string; item: DisinfectionCheckItem };

/**
 * Taken from the category's own numbers, not from the rows shown: with a filter on, a header may
 * say 3/8 above five items.
 */
const countOf = ({ filledCount = 0, itemCount = 0 }: DisinfectionCategory) => `${filledCount}/${itemCount}`;

const keyOf = ({ worksheetCategoryId }: DisinfectionCategory) => String(worksheetCategoryId);

export const examineTabs = (sheet?: DisinfectionWorksheet) => [
  { key: allTab, tab: '全部' },
  ...(sheet?.categories ?? []).map((category) => ({
    key: keyOf(category),
    tab: `${category.worksheetCategoryName ?? ''}(${countOf(category)})`,
  })),
];

interface ExamineFilter {
  tab: string;
  /** Only what is not filled yet. */
  isOpenOnly: boolean;
  isFailedOnly: boolean;
}

/**
 * An item must pass both switches. The one for failed items drops those that do not apply, and
 * keeps an applicable one whose qualified is still undefined.
 */
const isShown =
  ({ isOpenOnly, isFailedOnly }: ExamineFilter) =>
  ({ hasFillItem, hasApply, qualified }: DisinfectionCheckItem) =>
    !(isOpenOnly && hasFillItem) && !(isFailedOnly && (!hasApply || qualified));

/**
 * The prefix keeps an item 7 and a category 7 from sharing a row key.
 */
const itemRow = (item: DisinfectionCheckItem): ExamineRow => ({ kind: 'item', key: `item ${item.id}`, item });

/**
 * A tab key that matches no category gives an empty list, not all of them.
 */
const visibleCategories = (sheet: DisinfectionWorksheet | undefined, { tab }: ExamineFilter) =>
  (sheet?.categories ?? []).filter((category) => tab === allTab || keyOf(category) === tab);

/** The categories of a worksheet with their items; those of folded ones are left out. */
export const examineRows = (
  sheet: DisinfectionWorksheet | undefined,
  filter: ExamineFilter,
  folded: ReadonlySet<string>,
): ExamineRow[] =>
  visibleCategories(sheet, filter).flatMap((category) => {
    const key = `category ${keyOf(category)}`;
    const isOpen = !folded.has(key);
    const name = category.worksheetCategoryName ?? '';
    // A header stays even when its items are folded away or all filtered out.
    const items = isOpen ? (category.items ?? []).filter(isShown(filter)).map(itemRow) : [];
    return [{ kind: 'category', key, name, count: countOf(category), isOpen }, ...items];
  });

/** The items whose question contains a text, whichever case its letters have. */
export const foundRows = (
  sheet: DisinfectionWorksheet | undefined,
  filter: ExamineFilter,
  text: string,
): ExamineRow[] =>
  text
    ? visibleCategories(sheet, filter)
        .flatMap(({ items }) => items ?? [])
        .filter(isShown(filter))
        .filter(({ worksheetItemContent }) =>
          worksheetItemContent?.toUpperCase().includes(text.toUpperCase()),
        )
        .map(itemRow)
    : [];
