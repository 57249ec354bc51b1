import { ActionType, WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { computeSelfCheckCount, computeValidityCount } from '../answerRules';
import type { SelfCategory, SelfCheckItem, SelfWorksheet, ValidityDto } from '../types';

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

const countOf = ({ validityDtos, items }: SelfCategory) => {
  if (validityDtos?.length) return computeValidityCount(validityDtos);
  return items?.length ? computeSelfCheckCount(items) : '';
};

/** Whether any product of a worksheet has an expiry time, recorded or just `scanned`. */
export const hasExpiryTimes = (worksheet: SelfWorksheet | undefined, scanned: Record<string, unknown[]>) =>
  !!worksheet?.categories?.some(({ validityDtos }) =>
    validityDtos?.some(({ content, expirationTimes }) => expirationTimes?.length || scanned[content]?.length),
  );

interface RowChoice {
  worksheetType: WorksheetType;
  /** The keys of the sections that the user has closed. */
  closed: ReadonlySet<string>;
  isUnfinishedOnly: boolean;
}

/** The rows of a worksheet from top to bottom. */
export const buildReviewRows = (
  worksheet: SelfWorksheet | undefined,
  { worksheetType, closed, isUnfinishedOnly }: RowChoice,
): ReviewRow[] =>
  (worksheet?.categories ?? []).flatMap((category, categoryIndex) => {
    const name = category.name ?? '';
    const key = `${name}_${categoryIndex}`;
    const isOpen = !closed.has(key);
    const header: ReviewRow = { kind: 'section', key, name, count: countOf(category), isOpen };
    if (!isOpen) return [header];
    if (worksheetType === WorksheetType.Validity) {
      const products = (category.validityDtos ?? [])
        .filter(({ expirationTimes }) => !isUnfinishedOnly || !expirationTimes?.length)
        .map(
          (product): ReviewRow => ({
            kind: 'product',
            key: `product ${product.taskItemId}`,
            product,
          }),
        );
      return [header, ...products];
    }
    const items = (category.items ?? [])
      .filter((item) => !isUnfinishedOnly || isUnfilled(item))
      .map((item): ReviewRow => ({ kind: 'item', key: `item ${item.taskWorksheetItemId}`, item }));
    return [header, ...items];
  });
