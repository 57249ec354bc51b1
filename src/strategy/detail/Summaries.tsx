/*
 * Draws the figures first and the summaries below them, each part on its own condition, so several
 * can stand together. The text being written belongs to the parent: the review field and the
 * patrol field share summary and setSummary, which works because they need different modes. In a
 * preview the reviewer's text comes from reviewSumUp instead, and is signed with the name and
 * roles in the auth store.
 */
import { useAuth } from '@/shell/stores/useAuth';
import { Summary } from '../summary/Summary';
import { SumUp } from '../summary/SumUp';
import { SumUpResult } from '../summary/SumUpResult';
import type { ReviewSummary, StrategyTaskInfo, TaskStatistics } from '../task/records';
import type { OperateStatus } from './modes';

/**
 * The name A with the roles B and C and the summary ok gives "A(B、C)：ok"; without roles the
 * brackets stay, as in "A()：ok".
 */
const lineOf = (name = '', roles: string[] = [], summary = '') => `${name}(${roles.join('、')})：${summary}`;

/** The reviewer's summary as the report will show it. */
const OwnSummary = ({ text }: { text: string }) => {
  const name = useAuth((state) => state.user?.nickName);
  const roles = useAuth((state) => state.currentRoleList);
  const names = (roles ?? []).map(({ roleName }) => roleName ?? '');
  return <SumUpResult label="点评总结" value={lineOf(name, names, text)} />;
};

interface SummariesProps {
  mode?: OperateStatus;
  info: StrategyTaskInfo;
  isReviewClosed: boolean;
  /** The preview is on its way: what is written now would be missing in the report. */
  isPreviewing: boolean;
  isPatrol: boolean;
  isForShop: boolean;
  statistics?: TaskStatistics | null;
  reviews?: ReviewSummary | null;
  reviewSumUp?: string;
  summary: string;
  setSummary: (text: string) => void;
}

/** The figures of a report, and what its inspector and its reviewers say of it. */
export const Summaries = ({
  mode,
  info,
  isReviewClosed,
  isPreviewing,
  isPatrol,
  isForShop,
  statistics,
  reviews,
  reviewSumUp,
  summary,
  setSummary,
}: SummariesProps) => {
  // Missing statistics and an itemCount of 0 both hide the figures, so Summary is not drawn
  // without data.
  const hasFigures =
    !isForShop &&
    (mode === 'DETAIL' || mode === 'PREVIEW') &&
    !!statistics?.itemCount &&
    info.taskSubType !== 'DIAGNOSTIC' &&
    info.taskSubType !== 'FOOD_SAFETY_ARRIVE_SHOP';
  // Spread into either field, so both keep the same limit of 300 and the same text.
  const field = { maxLength: 300, value: summary, onChangeText: setSummary };
  return (
    <>
      {hasFigures && <Summary data={statistics} />}
      {mode === 'REVIEW' && <SumUp label="点评总结" disabled={isReviewClosed || isPreviewing} {...field} />}
      {mode === 'DO' && isPatrol && <SumUp label="巡检总结" disabled={isPreviewing} {...field} />}
      {mode && mode !== 'DO' && info.summary ? <SumUpResult label="巡检总结" value={info.summary} /> : null}
      {Object.entries(reviews ?? {}).map(([key, entries]) => (
        <SumUpResult
          key={key}
          label={`点评总结${key}`}
          value={entries
            .map(({ username, roleNames, summary: text }) => lineOf(username, roleNames, text))
            .join('\n')}
        />
      ))}
      {mode === 'PREVIEW' && reviewSumUp ? <OwnSummary text={reviewSumUp} /> : null}
    </>
  );
};
