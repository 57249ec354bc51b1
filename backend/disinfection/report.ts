/*
 * Works out a task's score and counts from the answers to its items, anew on each call. Every item
 * is first settled by the chosen handling of unfilled ones and then left out if it does not apply;
 * the total, the categories and answerOf all go through this same step, so they agree on which
 * items count.
 */
import { round, sumBy } from 'es-toolkit';
import { type Handling, type Item, settled, type Task } from './tasks';

/** The answer with which an item counts; none when the item is left out. */
const counted = (item: Item, handling: Handling) => {
  const answer = settled(item, handling);
  return answer.hasApply === false ? undefined : answer;
};

const points = (
  item: Item,
  { qualified, itemScore }: { qualified?: boolean | null; itemScore?: number | null },
) => {
  // A good item earns full marks whatever its itemScore. Otherwise, with a scoreMax of 10 and an
  // itemScore of -3, ADD_SCORE gives 3 and any other type 10 - 3 = 7.
  if (qualified) return item.scoreMax;
  const given = Math.abs(itemScore ?? 0);
  return item.scoreType === 'ADD_SCORE' ? given : item.scoreMax - given;
};

const scoresOf = (items: Item[], handling: Handling) => {
  const marks = items.flatMap((item) => {
    const answer = counted(item, handling);
    return answer ? { full: item.scoreMax, score: points(item, answer), isGood: !!answer.qualified } : [];
  });
  return {
    score: sumBy(marks, ({ score }) => score),
    fullScore: sumBy(marks, ({ full }) => full),
    qualifiedItemCount: marks.filter(({ isGood }) => isGood).length,
    itemCount: marks.length,
  };
};

/** What a report says, with unfilled items counted as asked for. */
export const reportOf = (task: Task, handling: Handling = 'SET_FULL_SCORE') => {
  const categories = task.sheets.flatMap((sheet) => sheet.categories);
  const all = categories.flatMap(({ items }) => items);
  const total = scoresOf(all, handling);
  // Categories in which nothing counts are dropped; with 0 of 0 items good they would pass for
  // fully qualified.
  const statistics = categories
    .map(({ worksheetCategoryName: name, items }) => ({ name, ...scoresOf(items, handling) }))
    .filter(({ itemCount }) => itemCount);
  // 45 of 50 points give 90; with no points to be had the score is 100, which avoids dividing by
  // zero.
  return {
    reportScore: total.fullScore ? round((total.score / total.fullScore) * 100, 1) : 100,
    actualScore: total.score,
    fullScore: total.fullScore,
    qualifiedItemCount: total.qualifiedItemCount,
    checkItemCount: total.itemCount,
    qualifiedCategoryCount: statistics.filter((each) => each.qualifiedItemCount === each.itemCount).length,
    categoryCount: statistics.length,
    statistics: { categoryStatistics: statistics },
    notHasApplyItemCount: all.length - total.itemCount,
    answerOf: (item: Item) => counted(item, handling),
  };
};
