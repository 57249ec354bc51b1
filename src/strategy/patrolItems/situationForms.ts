import { reasonsOf } from '../selfItems/followUp';
import { toFiles } from '../situation/formFiles';
import type { SituationDescriptionParams, SituationFormValues } from '../situation/types';
import type { CheckItemAnswer, ReviewResult, StrategyCheckItem } from '../task/records';
import { checkAllowAlbum } from './checkAllowAlbum';

type Config = Record<string, string | undefined> | undefined;

/** The reasons as the form ticks them: "OTHER" stands for a text of the user's own. */
export const toFormReasons = ({ itemReason, itemOtherReason }: ReviewResult = {}) => [
  ...(itemReason ?? []),
  ...(itemOtherReason ? ['OTHER'] : []),
];

/** The reasons that a form gives back. */
export const fromFormReasons = ({ itemReason, itemOtherReason }: SituationFormValues) => ({
  itemReason: (itemReason ?? []).filter((reason) => reason !== 'OTHER'),
  itemOtherReason: itemReason?.includes('OTHER') ? itemOtherReason : null,
});

const loopFlag = (value?: boolean): 0 | 1 | undefined =>
  typeof value === 'boolean' ? (value ? 1 : 0) : undefined;

/** What the form of a judgement begins with. */
const formDataOf = ({ data: answer }: StrategyCheckItem, config: Config) => {
  const { issueType, isLoopRectify, loopRectifyType, loopEndTime } = answer?.issueConfigDTO ?? {};
  const deadline = Number(config?.IN_STORE_INSPECTION_NOT_QUALIFIED_ISSUE_ITEM_DEFAULT_DEADLINE);
  return {
    ...answer,
    reformLimit: answer?.reformLimit ?? (deadline || undefined),
    itemReason: toFormReasons(answer ?? {}),
    issueType,
    loopRectifyType,
    loopEndTime,
    isLoopRectify: loopFlag(isLoopRectify),
  };
};

const gallery = ({ baseTaskId: taskId, itemType: type }: StrategyCheckItem) => ({ taskId, type });

/** Asks why an item has failed and how it is put right. */
export const failForm = (
  item: StrategyCheckItem,
  itemScore: number,
  config: Config,
  onDone: (change: CheckItemAnswer) => void,
): SituationDescriptionParams => {
  const { worksheetItem = {}, issueItemSnap } = item;
  return {
    showConfig: {
      camera: true,
      remark: true,
      reason: true,
      rectify: !!issueItemSnap?.reformEnable && issueItemSnap.issueType !== 'AT_ONCE_ISSUE',
    },
    mustConfig: {
      camera: worksheetItem.unqualifiedMustUpload,
      remark: false,
      reason: worksheetItem.unqualifiedMustSelectReason,
      disabledAlbum: !checkAllowAlbum(worksheetItem.uploadImageMethod, config),
      issueType: issueItemSnap?.issueType === 'SELECT_ISSUE',
    },
    reasonList: reasonsOf(worksheetItem).map((reason) => ({ label: reason, value: reason })),
    subject: `fail ${item.id}`,
    formData: formDataOf(item, config),
    ...gallery(item),
    callback: ({ itemImages, ...values }) => {
      const { issueType, isLoopRectify, loopRectifyType, loopEndTime } = values;
      onDone({
        ...values,
        ...fromFormReasons(values),
        itemScore,
        itemImages: toFiles(itemImages),
        issueConfigDTO: {
          issueType,
          loopRectifyType,
          isLoopRectify: typeof isLoopRectify === 'number' ? isLoopRectify === 1 : undefined,
          loopEndTime,
        },
      });
    },
  };
};

/** Takes what goes with a pass. */
export const passForm = (
  item: StrategyCheckItem,
  config: Config,
  onDone: (change: CheckItemAnswer) => void,
): SituationDescriptionParams => {
  const { worksheetItem = {} } = item;
  return {
    showConfig: { camera: true, remark: true, rectify: false },
    mustConfig: {
      camera: worksheetItem.normalMustUpload,
      remark: false,
      disabledAlbum: !checkAllowAlbum(worksheetItem.uploadImageMethod, config),
    },
    subject: `pass ${item.id}`,
    formData: formDataOf(item, config),
    ...gallery(item),
    callback: ({ itemImages, ...values }) =>
      onDone({ ...values, itemScore: worksheetItem.scoreMax, itemImages: toFiles(itemImages) }),
  };
};

/** Asks what was put right on the spot. */
export const rectifyForm = (
  item: StrategyCheckItem,
  config: Config,
  onDone: (change: CheckItemAnswer) => void,
): SituationDescriptionParams => ({
  showConfig: { camera: true, remark: true },
  mustConfig: {
    camera: item.issueItemSnap?.reformMustUpload,
    remark: false,
    disabledAlbum: !checkAllowAlbum(item.worksheetItem?.uploadImageMethod, config),
  },
  subject: `rectification ${item.id}`,
  formData: { itemImages: item.data?.issueAtOnceImages, itemRemark: item.data?.issueAtOnceRemark },
  ...gallery(item),
  documentTitle: '当场整改情况说明',
  validate: ({ itemImages, itemRemark }) => ({
    flag: !!itemImages?.length || !!itemRemark,
    message: '请输入整改情况说明或上传当场整改照片或视频',
  }),
  callback: ({ itemImages, itemRemark }) =>
    onDone({ issueAtOnceImages: toFiles(itemImages), issueAtOnceRemark: itemRemark, isRectify: true }),
});
