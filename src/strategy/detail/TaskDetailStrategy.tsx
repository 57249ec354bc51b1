/*
 * Draws one task in whichever mode modeOf works out from the loaded task, the route parameters and
 * the user's role. The task info query comes first, and its result feeds the hook that opens the
 * worksheets; until both have delivered, a spinner or a failure notice with a reload takes the
 * place of the screen. After that the list, its head with summaries and filters, and the footer
 * are drawn from the same info, worksheets and mode. Filter and search live in component state,
 * while the typed summary sits in a store under a key made from the parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import type { RailedListHandle } from '@/task/worksheet/RailedList';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { PageLayout } from '../PageLayout';
import type { StrategyDetailParams } from '../routes';
import {
  reviewTaskPoint,
  useQueryStrategyTaskInfo,
  useQueryStrategyTaskReviewSummary,
  useQueryStrategyTaskStatistics,
} from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { activeWorksheet, showNextWorksheet } from '../task/useStrategyWorksheetsStore';
import { detailFooter } from './DetailFooter';
import { ExamBlock } from './ExamBlock';
import { ItemFilterBar } from './ItemFilterBar';
import { type ItemFilter, isReviewOver, modeOf, verifyOverdue } from './modes';
import { Operation } from './Operation';
import { PatrolNotFilledPopup } from './PatrolNotFilledPopup';
import { Summaries } from './Summaries';
import { TaskGallery } from './TaskGallery';
import { TaskHeader } from './TaskHeader';
import { TaskList } from './TaskList';
import { useExam } from './useExam';
import { useIsOverdue } from './useIsOverdue';
import { useOpenWorksheets } from './useOpenWorksheets';
import { useReportActions } from './useReportActions';
import { useScanRecords } from './useScanRecords';
import { useShopSubmission } from './useShopSubmission';
import { draftKey, useSummaryDrafts } from './useSummaryDrafts';

/**
 * Kept outside the component so that the starting filter is one and the same object on each
 * render. With both flags false, neither narrowing is switched on.
 */
const everything: ItemFilter = { isOpenOnly: false, isFailedOnly: false };

function TaskDetail({ params }: { params: StrategyDetailParams }) {
  const navigation = useNavigation();
  const { taskId, hasReview, from } = params;
  const { data: info, error, isFetching, refetch } = useQueryStrategyTaskInfo(params);
  const { data: statistics } = useQueryStrategyTaskStatistics(params);
  const { data: reviews } = useQueryStrategyTaskReviewSummary(params);
  // On the first renders info can still be undefined, so own may be missing here and in the hooks
  // below that depend on it.
  const { isShown, own, isLoading, failure, reload, goOn } = useOpenWorksheets(params, info);
  useScanRecords(isShown);
  const active = own && activeWorksheet(own);
  const isOverdue = useIsOverdue(active);

  const { isShopStaff } = useRoleKinds();
  const mode = modeOf(info, params, isShopStaff);
  const isCoaching = info?.taskSubType === 'FOOD_SAFETY_ARRIVE_SHOP';
  // Called whatever the mode, since hooks may not be conditional; the two flags tell it whether
  // the task is a coaching one and whether it is being carried out.
  const exam = useExam(params, isCoaching, mode === 'DO');
  const draft = draftKey(params);
  const isReviewed = isReviewOver(info, params);
  // Once the review is over, the draft is ignored, so leftover typing can't cover the stored
  // summary.
  const typed = useSummaryDrafts((drafts) => (isReviewed ? undefined : drafts[draft]));
  // The ?? matters: a draft emptied to '' stays empty instead of falling back to info.summary.
  // With hasReview set and no draft, the field starts blank, not with the task's existing summary.
  const summary = typed ?? (hasReview ? '' : (info?.summary ?? ''));
  const [filter, setFilter] = useState(everything);
  const [search, setSearch] = useState<string>();

  const shop = useShopSubmission({ taskId, shopId: info?.shopId }, goOn);
  const narrow = (next: ItemFilter) => {
    setFilter(next);
    showNextWorksheet();
  };
  /** Without a text it ends, and the list begins afresh. */
  const searchFor = (text?: string) => {
    // Undefined means no search, while '' is a search still open with nothing typed, so clearing
    // the text does not end it.
    setSearch(text);
    if (text === undefined) showNextWorksheet();
  };
  // The check spares the list a fresh start when no search is running.
  const onPreview = () => {
    if (search !== undefined) searchFor(undefined);
  };
  const list = useRef<RailedListHandle>(null);
  // The ref is null until TaskList is mounted, hence the optional call. The summaries are part of
  // the list's head, so showing the head brings them into view.
  const showSummary = () => list.current?.showHead();
  const report = useReportActions({ params, info, summary, showSummary, takeExam: exam.take, onPreview });

  // Taken out as a plain id so that the effect depends on its value: worksheets reloaded with the
  // same id send no second call. Outside REVIEW it is undefined and nothing is sent.
  const firstReview = mode === 'REVIEW' ? own?.worksheets[0]?.reviewTaskId : undefined;
  useEffect(() => {
    if (firstReview) reviewTaskPoint(firstReview).catch(noop);
  }, [firstReview]);

  // This return has to stay below all the hooks, or their order would change between renders.
  if (!info || !own) {
    // Info of null means the query answered without a task and gets a fixed message, while
    // undefined without an error is still loading and leaves the reason undefined, so the spinner
    // shows. Once info is there, only the worksheets' own failure counts.
    const reason = info ? failure : (error?.message ?? (info === null ? '任务加载失败' : undefined));
    // Reloads just the part that is missing: the worksheets if info has arrived, otherwise the
    // task itself.
    const load = () => void (info ? reload() : refetch()).catch(noop);
    if (reason) return <LoadFailure reason={reason} isLoading={isFetching || isLoading} onReload={load} />;
    return <Loading className="flex-1 justify-center bg-white" />;
  }

  const { worksheets } = own;
  const isPatrol = active?.type === 'PATROL';
  const isForShop = from === 'SHOP';
  // The review asks for the items of all worksheets, and goes out from any whose time is not over.
  const isReviewClosed =
    isReviewed ||
    (isOverdue && worksheets.every(({ reviewExpiredTime }) => verifyOverdue(reviewExpiredTime)));
  const openGallery = () =>
    navigation.navigate('CommonGallery', {
      taskId,
      taskType: active?.type,
      isUpload: true,
      pickerType: isPatrol ? ['cropCameraPhoto', 'cropCameraVideo'] : ['cropCameraPhoto'],
    });

  // Needs an active worksheet, because the gallery is opened with that worksheet's type. The
  // header gets the same flag, so the button and the space left for it come and go together.
  const hasGallery = mode === 'DO' && !!active && active.type !== 'VALIDITY';
  // One worksheet that supports being overdue is enough to show the notice, which urges handing in
  // those that don't before the task ends.
  const canBeLate = mode === 'DO' && worksheets.some(({ supportOverdue }) => supportOverdue);
  return (
    <View className="flex-1">
      <PageLayout
        className="bg-accent"
        footer={detailFooter({ mode, info, params, worksheets, active, isOverdue, shop, report })}
      >
        <TaskHeader data={info} isCornerTaken={hasGallery} />
        <TaskList
          // Whoever has finished the task reads it from its top.
          key={mode}
          ref={list}
          own={own}
          info={info}
          mode={mode}
          isReviewClosed={isReviewClosed}
          isForShop={isForShop}
          filter={filter}
          search={search}
          head={
            <View className="gap-2 py-2">
              {canBeLate && (
                <Text className="bg-deadline-wash px-3 py-1.5 text-center text-xs text-deadline">
                  请在任务结束前提交不可逾期的检查表，否则此任务将直接关闭
                </Text>
              )}
              {mode === 'DETAIL' && <Operation info={info} />}
              <Summaries
                {...{ mode, info, isReviewClosed, isPatrol, isForShop, statistics, reviews, summary }}
                isPreviewing={report.isBusy}
                reviewSumUp={params.reviewSumUp}
                setSummary={(text) => useSummaryDrafts.setState({ [draft]: text })}
              />
              <ItemFilterBar
                mode={mode}
                isPatrol={isPatrol}
                filter={filter}
                onFilter={narrow}
                search={search}
                onSearch={searchFor}
              />
            </View>
          }
          foot={isCoaching && <ExamBlock exam={exam} disabled={mode !== 'DO'} />}
        />
      </PageLayout>
      {hasGallery && <TaskGallery onPress={openGallery} />}
      <PatrolNotFilledPopup {...report.notFilled} />
      <SubmitCover submit={taskSubmitKey(taskId, active?.id)} />
      <SubmitCover submit={taskSubmitKey(taskId)} />
    </View>
  );
}

/** The screen on which a task of the task service is carried out, reviewed, previewed, confirmed and read. */
export function TaskDetailStrategy() {
  const { taskId = '', ...view } = useScreenParams<'PatrolTaskDetailStrategy'>();
  // These values and taskId form the key, and a change in one of them mounts TaskDetail anew,
  // dropping its filter and search. For task 7 with only isPreview true the key is "7,true,,,"; if
  // hasReview turns true as well, it becomes "7,true,true,,". A change in another parameter, such
  // as from, only renders again and keeps that state.
  const { isPreview, hasReview, readonly, notFilledItemHandleType } = view;
  // A notification opened over this screen changes its parameters.
  const key = [taskId, isPreview, hasReview, readonly, notFilledItemHandleType].join();
  return <TaskDetail key={key} params={{ taskId, ...view }} />;
}
