/*
 * Checks the sums behind the pass rates, then the whole report screen against played services. The
 * screen tests share `play`, which answers requests by the end of their path, and `open`, which
 * puts the report above a main screen and waits for it to settle. Between them they follow a draft
 * up to its signature, loads that fail and are repeated, and what a finished report shows for
 * different types of task.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VirtualizedList } from 'react-native';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { DisinfectionReportDetail, DisinfectionTask, DisinfectionWorksheetDetail } from '../types';
import { percentOrAll, reportPassRate } from './passRate';
import { ReportDetail } from './ReportDetail';

// The division comes before the multiplication, which decides the first row: 29 / 200 * 100 is
// 14.499999999999998 in floating point and rounds to 14, not 15. 1 of 8 is exactly 12.5 and rounds
// up to 13. A total of 0 or none gives 100.
test.each<[DisinfectionWorksheetDetail, boolean, number, string]>([
  [{ qualifiedItemCount: 29, checkItemCount: 200 }, false, 14, '合格项 29/200'],
  [{ qualifiedItemCount: 1, checkItemCount: 8 }, false, 13, '合格项 1/8'],
  [{ qualifiedItemCount: 0, checkItemCount: 0 }, false, 100, '合格项 0/0'],
  [{ qualifiedCategoryCount: 3, categoryCount: 4 }, true, 75, '合格分类 3/4'],
  [{}, true, 100, '合格分类 0/0'],
])('of %j, by category: %s, %i per cent have passed', (detail, isByCategory, rate, counts) => {
  expect(reportPassRate(detail, isByCategory)).toEqual({ rate, counts });
});

// The rate of a single category, which is not rounded to whole numbers. A missing part counts as
// 0, but a whole of 0 gives 100.
test.each([
  [1, 8, '12.50'],
  [0, 0, '100.00'],
  [undefined, 3, '0.00'],
])('%s of %i is %s per cent', (part, whole, text) => {
  expect(percentOrAll(part, whole).toFixed(2)).toBe(text);
});

logInForEach();

interface Played {
  task?: DisinfectionTask;
  report?: DisinfectionReportDetail;
}

/**
 * Unless told otherwise the task is 7 and running; members of `task` override that. A preview that
 * leaves out unfilled items by `SET_NOT_APPLY` is refused, and whatever matches no line gets
 * scores that may be submitted.
 */
const play = ({ task, report }: Played = {}) =>
  playServices(({ path, query }) => {
    if (path.endsWith('/task/detail')) return { code: 200, data: { id: 7, taskStatus: 'RUNNING', ...task } };
    if (path.endsWith('/reportDetail')) return { code: 200, data: report };
    if (path.endsWith('/preview') && query.notFilledItemHandleType === 'SET_NOT_APPLY') return { code: 500 };
    return { code: 200, data: { reportScore: 61.5, submittable: true } };
  });

/**
 * `Main` lies below the report so that a test can go back and open another one.
 */
const open = async (params: object) => {
  openScreens({ Main: '首页', ReportDetail, Signature: '签名' }, [
    { name: 'Main' },
    { name: 'ReportDetail', params },
  ]);
  await settle();
};

test('the report goes on to its signature with all that was typed', async () => {
  // Stands in for the scrolling, to see that a refused submit brings the head with the summary
  // into view.
  const scroll = jest.spyOn(VirtualizedList.prototype, 'scrollToOffset').mockReturnValue(undefined);
  play();
  // The id comes inside `message` here, and must still reach the signature as `taskId`.
  await open({ message: { id: 7 } });
  fireEvent.changeText(screen.getByLabelText('总结'), '  ');
  await press('提交报告');
  expect(screen.getByText('请填写总结内容')).toBeOnTheScreen();
  expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: true });
  fireEvent.changeText(screen.getByLabelText('总结'), '已完成消杀 ');
  await press('提交报告');
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'Signature',
    params: { taskId: 7, summaryContent: '已完成消杀 ' },
  });
});

test('a summary stays under the hand while the report is loaded again, and is not submitted meanwhile', async () => {
  play();
  await open({ id: 7 });
  fireEvent.changeText(screen.getByLabelText('总结'), '已完成');
  // These answers never come, so the loading that the return of the connection sets off stays
  // under way for the checks below.
  playServices(() => new Promise(() => {}));
  for (const isOnline of [false, true]) act(() => onlineManager.setOnline(isOnline));
  await settle();
  expect(screen.getByDisplayValue('已完成')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '提交报告' })).toBeDisabled();
});

test('a summary that is not submitted yet is there again when its task is opened anew', async () => {
  play();
  await open({ id: 7 });
  fireEvent.changeText(screen.getByLabelText('总结'), '已完成');
  act(() => navigation.goBack());
  act(() => navigation.navigate('ReportDetail', { id: 8 }));
  await settle();
  // Task 8 must not show the draft of 7, as each task has a key of its own.
  expect(screen.getByLabelText('总结')).toHaveDisplayValue('');
  act(() => navigation.goBack());
  act(() => navigation.navigate('ReportDetail', { id: 7 }));
  await settle();
  expect(screen.getByLabelText('总结')).toHaveDisplayValue('已完成');
});

test('a preview that cannot be loaded shows no scores of another kind, and cannot be submitted', async () => {
  play();
  await open({ id: 7, notFilledItemHandleType: 'SET_FULL_SCORE' });
  expect(screen.getByText('61.5')).toBeOnTheScreen();
  // The handling is part of the preview's query key, so the new one starts without data. Its
  // refusal must not leave the 61.5 of the other handling on the screen.
  act(() => navigation.setParams({ notFilledItemHandleType: 'SET_NOT_APPLY' } as never));
  await settle();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
  expect(screen.queryByText('61.5')).toBeNull();
  expect(screen.queryByText('提交报告')).toBeNull();
});

// Refuses one request at a time: the preview of a running task, or either half of a finished
// report. The task itself loads, so the sign-in block stays and a reload fills the gap.
test.each([
  ['/preview', 'RUNNING'],
  ['/worksheetDetail', 'COMPLETE'],
  ['/reportDetail', 'COMPLETE'],
])('a report of which %s is refused shows all else, and can be completed', async (refused, taskStatus) => {
  let isDown = true;
  playServices(({ path }) => {
    if (isDown && path.endsWith(refused)) return { code: 500 };
    return { code: 200, data: { id: 7, taskStatus, reportScore: 61.5, submittable: true } };
  });
  await open({ id: 7 });
  expect(screen.getByText('到店打卡信息')).toBeOnTheScreen();
  expect(screen.queryByText('提交报告')).toBeNull();
  isDown = false;
  await press('重新加载');
  expect(screen.getByText('61.5')).toBeOnTheScreen();
  expect(screen.getByText('总结')).toBeOnTheScreen();
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('a finished report is loaded again without a preview, and shows its summary also without scores', async () => {
  // With the task refused as well, nobody knows yet whether it is complete. The reload must then
  // skip the disabled preview, which the last check proves from the requests sent.
  let isDown = true;
  const sent = playServices(({ path }) => {
    if (isDown) return { code: 500 };
    if (path.endsWith('/task/detail')) return { code: 200, data: { id: 7, taskStatus: 'COMPLETE' } };
    // The scores come back without data, which is an answer and no failure: the chart is left out
    // and the summary stays.
    return { code: 200, data: path.endsWith('/reportDetail') ? { reportSummary: '已完成消杀' } : undefined };
  });
  await open({ id: 7 });
  isDown = false;
  await press('重新加载');
  expect(screen.getByText('已完成消杀')).toBeOnTheScreen();
  expect(screen.queryByText('汇总')).toBeNull();
  expect(sent.filter(({ path }) => path.endsWith('/preview'))).toEqual([]);
});

/**
 * `as const` keeps the action a literal, as the type of an entry asks for.
 */
const feedback = {
  operatorName: '王芳',
  operateAction: 'FEED_BACK',
  createTime: '2026-01-02 03:04',
} as const;

// Each row has the texts that must be there and those that must not. The emergency has 3 issues
// and none left to reform, so its block stays with a 0, while the daily task with both at 0 has no
// block. The structural task has an entry waiting but no permission, hence no "去审核".
test.each<[string, Played, string[], string[]]>([
  [
    'an emergency',
    {
      task: { taskStatus: 'COMPLETE', disinfectionType: 'EXIGENCY' },
      report: {
        reportIssueCount: 3,
        reportNoReformCount: 0,
        hasOperatePermission: true,
        waitAuditCount: 1,
        issueProcesses: [feedback],
      },
    },
    ['共0个未整改项', '01-02 03:04 王芳提交了整改反馈', '去审核', '消杀人员：', '暂未打卡'],
    ['项目经理', '签离', '提交报告'],
  ],
  [
    'a daily task without issues',
    {
      task: { taskStatus: 'COMPLETE', disinfectionType: 'DAILY' },
      report: { reportIssueCount: 0, reportNoReformCount: 0 },
    },
    ['暂未签到', '暂未签离'],
    ['共0个未整改项', '项目经理'],
  ],
  [
    'a structural task',
    {
      task: { taskStatus: 'COMPLETE', disinfectionType: 'FIRST_STRUCTURE' },
      report: { reportIssueCount: 2, reportNoReformCount: 1, waitAuditCount: 1, issueProcesses: [feedback] },
    },
    ['共2个不合格项', '项目经理', '消杀公司信息'],
    ['去审核'],
  ],
])('the finished report of %s', async (_type, played, shown, absent) => {
  play(played);
  await open({ id: 7 });
  // Pressed before the checks, since the expected texts include those of the sign-ins.
  await press('到店打卡信息');
  for (const text of shown) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});
