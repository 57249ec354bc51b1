import type { DisinfectionCheckItem } from '../types';

export const buttonTypeEnum = { 判断型: 'JUDGE', 打分型: 'SCORE' } as const;
export const scoreTypeEnum = { 得分项: 'ADD_SCORE', 扣分项: 'REDUCE_SCORE' } as const;

/** The services write what is taken away with either sign. */
const lost = ({ itemScore }: DisinfectionCheckItem) => Math.abs(itemScore ?? 0);

/** Whether a score item has less than it could. */
export const isMarkedDown = ({ scoreType, itemScore, scoreMax = 0, qualified }: DisinfectionCheckItem) => {
  if (typeof itemScore !== 'number') return false;
  if (scoreType === scoreTypeEnum.得分项) return itemScore < scoreMax;
  // All of it may be taken away, which is as much as a qualified item keeps.
  return itemScore !== 0 && (qualified === false || itemScore !== scoreMax);
};

/** The highest score that a fail can be given. */
export const mostPicked = ({ scoreType, scoreMax = 0, scoreMin = 0 }: DisinfectionCheckItem) =>
  scoreType === scoreTypeEnum.得分项 ? scoreMax : Math.abs(scoreMin);

/** What the buttons of an item say. */
export const scoreTitles = (item: DisinfectionCheckItem) => {
  const { itemType, scoreType, scoreMax = 0, itemScore, reportDisplayScore } = item;
  const isDeduction = scoreType === scoreTypeEnum.扣分项;
  if (itemType === buttonTypeEnum.打分型) {
    const picked = isDeduction ? `扣${lost(item)}分` : `${itemScore}分`;
    return {
      fail: isMarkedDown(item) ? picked : '打分',
      pass: isDeduction ? '合格（不扣分）' : `合格（${scoreMax}分）`,
    };
  }
  const fail = item.notQualifiedButtonName || '不合格';
  const pass = item.qualifiedButtonName || '合格';
  if (!scoreMax || !reportDisplayScore) return { fail, pass };
  return isDeduction
    ? { fail: `${fail}（扣${scoreMax}分）`, pass: `${pass}（不扣分）` }
    : { fail: `${fail}（0分）`, pass: `${pass}（${scoreMax}分）` };
};

const judged = (item: DisinfectionCheckItem) => {
  const { qualified, scoreType, scoreMax = 0, itemScore = 0, reportDisplayScore } = item;
  const name = qualified ? item.qualifiedButtonName || '合格' : item.notQualifiedButtonName || '不合格';
  if (scoreType === scoreTypeEnum.扣分项) return `${name}(${qualified ? '不扣分' : `扣${lost(item)}分`})`;
  return scoreMax && reportDisplayScore ? `${name}(${itemScore}分)` : name;
};

/** How a report names the result of an item, and whether that is a bad one. */
export const resultOf = (item: DisinfectionCheckItem) => {
  const { itemType, scoreType, scoreMax = 0, itemScore = 0, qualified } = item;
  if (itemType === buttonTypeEnum.判断型) {
    const isShort = scoreType === scoreTypeEnum.得分项 && itemScore !== scoreMax;
    return { text: judged(item), isBad: !qualified || isShort };
  }
  const isBad = isMarkedDown({ ...item, itemScore });
  if (scoreType === scoreTypeEnum.扣分项)
    return { text: isBad ? `扣${lost(item)}分` : '合格(不扣分)', isBad };
  return { text: isBad ? `${itemScore}分(满分${scoreMax}分)` : `合格(${itemScore}分)`, isBad };
};
