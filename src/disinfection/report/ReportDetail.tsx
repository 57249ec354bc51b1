/*
 * Shows a task's report under a tab and, while the task is running, lets it be submitted.
 * `useReport` loads the task first and then either a preview or the submitted report; the parts
 * here appear as their data arrives. The typed summary is not held here: `SummaryField` writes it
 * to the store of drafts, and the submit reads it from there under the same `summaryKey`.
 * Submitting sends nothing itself but hands the summary to the signature screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { RefreshControl, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useSummaryDrafts } from '@/strategy/detail/useSummaryDrafts';
import type { RailedListHandle } from '@/task/worksheet/RailedList';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePull } from '@/ui/hooks/usePull';
import { DisinfectionCard } from '../card/DisinfectionCard';
import { ReportDetailTabs } from '../disinfectionEnums';
import { ExamineDetail } from '../examination/ExamineDetail';
import { SignInInfo } from '../task/SignInInfo';
import { CompanyInfo } from '../task/TaskFacts';
import { TaskTabs } from '../task/TaskTabs';
import { ChartInfo } from './ChartInfo';
import { IssueBlock } from './IssueBlock';
import { ReportFacts } from './ReportFacts';
import { summaryKey } from './reportKeys';
import { SummaryField } from './SummaryField';
import { useReport } from './useReport';

/**
 * Whether the report's tab is open; it holds back the loading, not the drawing.
 */
interface ReportProps {
  isActive: boolean;
}

function Report({ isActive }: ReportProps) {
  const navigation = useNavigation();
  const { id = '', notFilledItemHandleType } = useScreenParams<'ReportDetail'>();
  // The fallback serves the preview alone. `submit` passes the param on just where the screen was
  // given one, so the signature screen can tell a choice from its absence.
  const handling = notFilledItemHandleType ?? 'SET_FULL_SCORE';
  const { task, isComplete, detail, report, reload, ...state } = useReport({ id, handling, isActive });
  const pull = usePull(reload);
  // Gives `submit` a way to scroll back to the head of the list, where the summary is typed.
  const list = useRef<RailedListHandle>(null);

  const submit = () => {
    // Read at the press rather than subscribed to, so typing does not draw the whole report again
    // and the text is still the latest.
    const summaryContent = useSummaryDrafts.getState()[summaryKey(id)];
    // Blanks alone are refused, yet the text goes on untrimmed: "已完成消杀 " keeps its last space.
    if (!summaryContent?.trim()) {
      showToast({ title: '请填写总结内容', icon: 'error' });
      list.current?.showHead();
      return;
    }
    navigation.navigate('Signature', {
      taskId: id,
      summaryContent,
      ...(notFilledItemHandleType && { notFilledItemHandleType }),
    });
  };

  // Loading is asked first, so that a reload after a failure shows its progress. Once there is a
  // task, a part that fails leaves the rest standing and offers its own reload in the head.
  if (!task) {
    if (state.isLoading) return <Loading className="flex-1 justify-center" />;
    if (state.hasFailed) return <LoadFailure reason="报告加载失败" onReload={reload} />;
    return <Empty text="暂无报告" />;
  }
  // Every type but these two counts as structural, a missing one too.
  const isStructural = task.disinfectionType !== 'DAILY' && task.disinfectionType !== 'EXIGENCY';
  return (
    <>
      <View className="flex-1 overflow-hidden">
        <ExamineDetail
          ref={list}
          isDetail
          sheetList={detail?.worksheetList ?? []}
          notHasApplyItemCount={detail?.notHasApplyItemCount}
          isDaily={task.disinfectionType === 'DAILY'}
          refreshControl={<RefreshControl {...pull} />}
          head={
            <View className="gap-3 p-3">
              <DisinfectionCard
                dataSource={task}
                showExtraBottom={false}
                isShowCheckScore={false}
                isShowCheckItem={false}
                renderDisinfectionInfo={<ReportFacts {...{ task, report, isStructural }} />}
              />
              {isStructural && <CompanyInfo isReport task={task} />}
              <SignInInfo isReport task={task} />
              {report && <IssueBlock {...{ task, report, isStructural }} />}
              {state.hasGap && (
                <LoadFailure className="rounded-xl pb-6" reason="报告加载失败" onReload={reload} />
              )}
              {detail && <ChartInfo worksheetDetail={detail} />}
              {(!isComplete || report !== undefined) && (
                <SummaryField taskId={id} submitted={report?.reportSummary} isReadOnly={isComplete} />
              )}
            </View>
          }
        />
        {/* Over the report, which keeps a summary that is being typed. */}
        {state.isLoading && <Loading className="absolute inset-0 justify-center bg-page" />}
      </View>
      {state.isSubmittable && (
        <ScreenFooter>
          <SubmitButton className="flex-1" title="提交报告" disabled={state.isLoading} onPress={submit} />
        </ScreenFooter>
      )}
    </>
  );
}

/** The report of a disinfection task: a preview until it is submitted. */
export const ReportDetail = () => (
  <TaskTabs title="报告详情">{(tab) => <Report isActive={tab === ReportDetailTabs.报告详情} />}</TaskTabs>
);
