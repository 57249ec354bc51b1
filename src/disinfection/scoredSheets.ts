import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type {
  DisinfectionCategory,
  DisinfectionCheckItem,
  DisinfectionWorksheet,
  ScoringResult,
} from './types';

export const scoredItemsOf = ({ categories }: DisinfectionWorksheet): DisinfectionCheckItem[] =>
  categories?.flatMap(({ items }) => items ?? []) ?? [];

export const findScoredItem = (sheets: DisinfectionWorksheet[], id: ServiceId) =>
  sheets.flatMap(scoredItemsOf).find((item) => isSameId(item.id, id));

/** The list with one row changed; the others stay the same objects, so that they are not drawn again. */
const changeRow = <Row>(rows: Row[] | undefined, isMeant: (row: Row) => boolean, change: (row: Row) => Row) =>
  (rows ?? []).map((row) => (isMeant(row) ? change(row) : row));

const changeCategory = (
  sheets: DisinfectionWorksheet[],
  isMeant: (category: DisinfectionCategory, sheet: DisinfectionWorksheet) => boolean,
  change: (category: DisinfectionCategory) => DisinfectionCategory,
) =>
  changeRow(
    sheets,
    (sheet) => !!sheet.categories?.some((category) => isMeant(category, sheet)),
    (sheet) => ({
      ...sheet,
      categories: changeRow(sheet.categories, (category) => isMeant(category, sheet), change),
    }),
  );

const holds = ({ items }: DisinfectionCategory, id: ServiceId) =>
  !!items?.some((item) => isSameId(item.id, id));

const countFilled = ({ items }: DisinfectionCategory) =>
  (items ?? []).filter(({ hasFillItem }) => hasFillItem).length;

/** A category with one item changed, and counted anew by what that item was. */
const withItem = (
  category: DisinfectionCategory,
  id: ServiceId,
  change: Partial<DisinfectionCheckItem>,
): DisinfectionCategory => {
  const items = changeRow(
    category.items,
    (item) => isSameId(item.id, id),
    (item) => ({ ...item, ...change }),
  );
  const changed = { ...category, items };
  // Colleagues may have filled more than this phone knows of.
  return {
    ...changed,
    filledCount: (category.filledCount ?? 0) + countFilled(changed) - countFilled(category),
  };
};

/** The worksheets with what the user says of an item, which is filled once the service has taken that. */
export const withScore = (
  sheets: DisinfectionWorksheet[],
  id: ServiceId,
  change: Partial<DisinfectionCheckItem>,
  isTaken: boolean,
) =>
  changeCategory(
    sheets,
    (category) => holds(category, id),
    (category) => withItem(category, id, { ...change, ...(isTaken && { hasFillItem: true }) }),
  );

/** The worksheets with some items open, whatever was said of them. */
export const withOpenItems = (sheets: DisinfectionWorksheet[], ids: ReadonlySet<string>) =>
  [...ids].reduce(
    (changed, id) =>
      changeCategory(
        changed,
        (category) => holds(category, id),
        (category) => withItem(category, id, { hasFillItem: false }),
      ),
    sheets,
  );

/** The worksheets with the count that the service gives back for a score. */
export const withCount = (sheets: DisinfectionWorksheet[], result: ScoringResult) =>
  changeCategory(
    sheets,
    (category, sheet) =>
      isSameId(sheet.worksheetId, result.scoringWorksheetId) &&
      isSameId(category.worksheetCategoryId, result.scoringItemCategoryId),
    (category) => ({
      ...category,
      filledCount: result.scoringItemCategoryFilledCount,
    }),
  );
