import type { SelfCategory, SelfCheckItem, SelfWorksheet, ValidityDto } from '@/task/types';
import { ActionType, WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { computeSelfCheckCount, computeValidityCount } from '../answerRules';

/** A row of a worksheet's content: the header of a category, or what stands under it. */
export type ReviewRow =
  | { kind: 'section'; key: string; name: string; count: string; isOpen: boolean }
  | { kind: 'item'; key: string; item: SelfCheckItem }
  | { kind: 'product'; key: string; product: ValidityDto };

/** Looser than the rule for required items: a text of spaces is filled here. */
const isUnfilled = ({ actionType, shopCheckContent }: SelfCheckItem) => {
  if (!shopCheckContent) return true;
  const { normalFlag, text, images } = shopCheckContent;
  switch (actionType) {
    case ActionType.Judge:
      return typeof normalFlag !== 'boolean';
    case ActionType.GapFilling:
      return !text;
    case ActionType.Photograph:
      return !images?.length;
    default:
      return false;
  }
};

const countOf = ({ validityDtos, items }: SelfCategory, unsaved?: ReadonlySet<string>) => {
  if (validityDtos?.length) return computeValidityCount(validityDtos);
  return items?.length ? computeSelfCheckCount(items, unsaved) : '';
};

/** Whether any product of a worksheet has an expiry time, recorded or just `scanned`. */
export const hasExpiryTimes = (worksheet: SelfWorksheet | undefined, scanned: Record<string, unknown[]>) =>
  !!worksheet?.categories?.some(({ validityDtos }) =>
    validityDtos?.some(({ content, expirationTimes }) => expirationTimes?.length || scanned[content]?.length),
  );

interface RowChoice {
  worksheetType?: WorksheetType;
  /** The keys of the sections that the user has closed. */
  closed?: ReadonlySet<string>;
  isUnfinishedOnly: boolean;
  /** The ids of items that count as open, as their answers could not be saved. */
  unsaved?: ReadonlySet<string>;
  /** The keys of rows that are listed though they are done by now. */
  staying?: ReadonlySet<string>;
}

/** The rows of a worksheet from top to bottom. */
export const buildReviewRows = (
  worksheet: SelfWorksheet | undefined,
  { worksheetType, closed, isUnfinishedOnly, unsaved, staying }: RowChoice,
): ReviewRow[] => {
  const isListed = (key: string, isDone: boolean) => !isUnfinishedOnly || !isDone || !!staying?.has(key);
  return (worksheet?.categories ?? []).flatMap((category, categoryIndex) => {
    const name = category.name ?? '';
    const section = `${name}_${categoryIndex}`;
    const isOpen = !closed?.has(section);
    const count = countOf(category, unsaved);
    const header: ReviewRow = { kind: 'section', key: section, name, count, isOpen };
    if (!isOpen) return [header];
    if (worksheetType === WorksheetType.Validity) {
      const products = (category.validityDtos ?? []).flatMap((product): ReviewRow[] => {
        const key = `product ${product.taskItemId}`;
        return isListed(key, !!product.expirationTimes?.length) ? [{ kind: 'product', key, product }] : [];
      });
      return [header, ...products];
    }
    const items = (category.items ?? []).flatMap((item): ReviewRow[] => {
      const key = `item ${item.taskWorksheetItemId}`;
      const isDone = !isUnfilled(item) && !unsaved?.has(String(item.taskWorksheetItemId));
      return isListed(key, isDone) ? [{ kind: 'item', key, item }] : [];
    });
    return [header, ...items];
  });
};
