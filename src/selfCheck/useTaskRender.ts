import dayjs from 'dayjs';
import { crashReporting } from '@/platform/crashReporting';
import { getDateOldStatusNode, getDateStatusNode } from '@/schedule/routine/deadline';
import type { UploadedFile } from '@/shell/media/types';
import { report } from '@/shell/report';
import { useAuth } from '@/shell/stores/useAuth';
import { submitUpdateValidItemStatus } from '@/task/taskApi/selfTasks';
import type { SelfCheckItem, SelfWorksheet, ServiceId } from '@/task/types';
import type { ValidityDtoStatus } from '@/task/vocabulary/taskConfigEnums';
import {
  type Choice,
  computeSelfCheckCount,
  computeValidityCount,
  findMissingItems,
  findUnresolvedProducts,
  flagOf,
} from './answerRules';
import { useRecognizeResult } from './expiry/useRecognizeResult';
import { changeAnswer } from './selfAnswers';
import type { OpenTask } from './useSelfStore';
import {
  calculateTaskDisabled,
  calculateWorksheetDisabled,
  calculateWorksheetSubmitted,
  renderSubmitButtonText,
  renderWorksheetType,
} from './worksheetRules';

const reportPhotoShortfall = () => {
  const message = '上传图片未达到最小限制';
  const taskType = '自检任务';
  crashReporting.note(message, {
    extra: { taskType },
    tags: { errorType: 'minimumImages', minimumImagesTaskType: taskType },
  });
  const { user, currentShopInfo } = useAuth.getState();
  const facts = {
    instant: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    userId: user?.shUserId,
    username: user?.nickName,
    mobile: user?.mobile,
    shopId: currentShopInfo?.shopId,
  };
  report({ type: 'ability', page: 'taskDetail', abilityButton: message, ext: JSON.stringify(facts) });
};

/** The required items of a worksheet that lack an answer; a lack of photos is reported. */
const validateSingleSelfSheetFeedback = (task: OpenTask | undefined, index: number) => {
  const { missing, isShortOfPhotos } = findMissingItems(task?.worksheets?.[index]);
  if (isShortOfPhotos) reportPhotoShortfall();
  return missing;
};

/** Whether products of an expiry worksheet have to be settled one by one; notes them for the screen that does it. */
const validateValidSheetFeedback = (worksheets: SelfWorksheet[] | undefined, index: number) => {
  const { externalProductMap, setExternalProductMap } = useRecognizeResult.getState();
  const isPending = Object.values(externalProductMap).some((products) => products.length);
  const unresolved = findUnresolvedProducts(worksheets?.[index]);
  setExternalProductMap(
    Object.fromEntries(unresolved.map(({ content, taskItemId }) => [content, [{ taskItemId }]])),
  );
  return isPending || !!unresolved.length;
};

/** Notes why products have no expiry date, each by the status at its place. */
const handleUpdateExtendValid = (
  products: { taskItemId: ServiceId }[],
  statuses: (ValidityDtoStatus | '' | undefined)[],
) =>
  Promise.all(
    products.map(({ taskItemId }, index) =>
      submitUpdateValidItemStatus({ itemId: taskItemId, status: statuses[index] ?? '' }),
    ),
  );

export interface Judgement {
  judgement: Choice;
  reasons?: string[];
  /** The reason in the user's own words. */
  otherReason?: string;
}

interface ItemJudgement extends Judgement {
  item: SelfCheckItem;
}

/**
 * Judges an item, which clears the earlier reasons and the photos of another judgement. Photos taken before the first
 * judgement stay with it.
 */
const triggerUpdate = ({ item, judgement, reasons = [], otherReason }: ItemJudgement) => {
  const normalFlag = flagOf(judgement);
  return changeAnswer(
    (held) => ({
      normalFlag,
      abnormalReasons: reasons,
      otherReason,
      images: [normalFlag, null].includes(held.normalFlag ?? null) ? held.images : [],
    }),
    item,
  );
};

const updateItemPhoto = (item: SelfCheckItem, dropped: Pick<UploadedFile, 'id'>) =>
  changeAnswer(({ images }) => ({ images: images?.filter((image) => image?.id !== dropped.id) }), item);

const rules = {
  renderWorksheetType,
  renderSubmitButtonText,
  calculateTaskDisabled,
  calculateWorksheetDisabled,
  calculateWorksheetSubmitted,
  validateSingleSelfSheetFeedback,
  validateValidSheetFeedback,
  computeValidityCount,
  computeSelfCheckCount,
  getDateStatusNode,
  getDateOldStatusNode,
  handleUpdateExtendValid,
  triggerUpdate,
  updateItemPhoto,
};

/** The rules of self-check tasks, and the saves that follow from them. */
export const useTaskRender = () => rules;
