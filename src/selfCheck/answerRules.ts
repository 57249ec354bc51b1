import type { SelfCheckItem, SelfWorksheet, ValidityDto } from '@/task/types';
import { ActionType, AfterActionPhotoType, Tag, ValidityDtoStatus } from '@/task/vocabulary/taskConfigEnums';

/** How an item was judged: "Y" passes, "N" fails, an empty text is no judgement. */
export type Choice = 'Y' | 'N' | '';

export const choiceOf = (normalFlag?: boolean | null): Choice =>
  normalFlag === true ? 'Y' : normalFlag === false ? 'N' : '';

export const flagOf = (choice: Choice) => (choice ? choice === 'Y' : null);

const isJudged = (flag?: boolean | null) => flag === true || flag === false;

export const checkShopContentItemEmpty = ({ actionType, shopCheckContent }: SelfCheckItem) => {
  if (!shopCheckContent) return true;
  const { normalFlag, text, images } = shopCheckContent;
  switch (actionType) {
    case ActionType.Judge:
      return !isJudged(normalFlag);
    case ActionType.GapFilling:
      return !text?.trim();
    case ActionType.Photograph:
      return !images?.length;
    default:
      return true;
  }
};

/** What a judgement of an item asks for besides. */
export const followUpOf = ({ afterActionType, afterActionPhotoType }: SelfCheckItem, judgement: Choice) => {
  const isAsked =
    afterActionPhotoType === AfterActionPhotoType.All ||
    (afterActionPhotoType === AfterActionPhotoType.WhenAbnormal && judgement === 'N') ||
    (afterActionPhotoType === AfterActionPhotoType.WhenNormal && judgement === 'Y');
  return isAsked ? afterActionType : undefined;
};

/** Whether an item, answered as it is, asks for photos. */
export const checkPhotoItem = (item: SelfCheckItem) =>
  item.actionType === ActionType.Photograph ||
  followUpOf(item, choiceOf(item.shopCheckContent?.normalFlag)) === ActionType.Photograph;

const isRequired = ({ accentedTermTags }: SelfCheckItem) => !!accentedTermTags?.includes(Tag.Necessary);

/** The required items of a worksheet that still lack an answer, and whether photos are among what is lacking. */
export const findMissingItems = (worksheet?: SelfWorksheet) => {
  const required = (worksheet?.categories ?? []).flatMap(({ items }) => items ?? []).filter(isRequired);
  const lacksPhotos = (item: SelfCheckItem) =>
    checkPhotoItem(item) &&
    (checkShopContentItemEmpty(item) ||
      (item.shopCheckContent?.images?.length ?? 0) < (item.minimumImages ?? 0));
  const missing = required.filter((item) => lacksPhotos(item) || checkShopContentItemEmpty(item));
  return {
    missing: missing.map(({ taskWorksheetItemId, content }) => ({ taskWorksheetItemId, content })),
    isShortOfPhotos: missing.some(lacksPhotos),
  };
};

const hasNoExpiry = ({ status }: ValidityDto) =>
  status === ValidityDtoStatus.Unsold || status === ValidityDtoStatus.Stockout;

/** The products of an expiry worksheet of which neither a usable date is known nor why there is none. */
export const findUnresolvedProducts = (worksheet?: SelfWorksheet) =>
  (worksheet?.categories ?? [])
    .flatMap(({ validityDtos }) => validityDtos ?? [])
    .filter(
      (product) =>
        !hasNoExpiry(product) && (product.expirationTimes ?? []).every(({ status }) => status === 'PAST_DUE'),
    );

/** Whether a worksheet lacks anything that is asked for when it is submitted. */
export const isIncomplete = (worksheet?: SelfWorksheet) =>
  findMissingItems(worksheet).missing.length > 0 || findUnresolvedProducts(worksheet).length > 0;

/** How many products are done, "2/4". */
export const computeValidityCount = (products: ValidityDto[]) => {
  const done = products.filter((product) => hasNoExpiry(product) || product.expirationTimes);
  return `${done.length}/${products.length}`;
};

/** How many items have anything of an answer, "3/5"; without those whose answer is `unsaved`. */
export const computeSelfCheckCount = (items: SelfCheckItem[], unsaved?: ReadonlySet<string>) => {
  const filled = items.filter(({ taskWorksheetItemId, shopCheckContent }) => {
    if (unsaved?.has(String(taskWorksheetItemId))) return false;
    const { abnormalReasons, images, text, normalFlag } = shopCheckContent ?? {};
    return abnormalReasons?.length || images?.length || text || isJudged(normalFlag);
  });
  return `${filled.length}/${items.length}`;
};
