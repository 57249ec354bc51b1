import { awaitsReview, isFilled, isNecessary, isRectifiedAtOnce, isReviewed } from './itemKinds';
import type { StrategyCheckItem, StrategyWorksheet } from './records';
import { allItems } from './useStrategyWorksheetsStore';

/** What a failed item lacks that is put right on the spot. */
const missingRectification = (item: StrategyCheckItem) => {
  const { data, issueItemSnap, worksheetItemContent = '' } = item;
  if (data?.itemJudge !== false || !isRectifiedAtOnce(item) || data.issueAtOnceImages?.length) return '';
  if (issueItemSnap?.reformMustUpload) return `检查项：${worksheetItemContent}，必须上传当场整改照片或视频`;
  return data.issueAtOnceRemark
    ? ''
    : `检查项：${worksheetItemContent}，请输入整改情况说明或上传当场整改照片或视频`;
};

/**
 * How far the items of all worksheets are: N stands for the necessary ones and O for the others, F for those filled, NF
 * for those not filled, R for those reviewed, and NR for those whose review is awaited.
 */
export const countProgress = (worksheets: StrategyWorksheet[]) => {
  const counts = { OC: 0, FOC: 0, NFOC: 0, NC: 0, FNC: 0, NFNC: 0, ROC: 0, NROC: 0, RNC: 0, NRNC: 0 };
  let sceneRectifyContent = '';
  for (const item of allItems(worksheets)) {
    const group = isNecessary(item) ? 'NC' : 'OC';
    counts[group] += 1;
    counts[`${isFilled(item) ? 'F' : 'NF'}${group}`] += 1;
    if (awaitsReview(item)) counts[`${isReviewed(item) ? 'R' : 'NR'}${group}`] += 1;
    sceneRectifyContent ||= missingRectification(item);
  }
  return { ...counts, sceneRectifyContent };
};
