/*
 * Builds, for one sample user, the route params with which the listed screens can be opened
 * directly. The ids are looked up in the backend's sample data at call time, and later lookups
 * rest on earlier ones: the user's first shop selects the strategy task, and that task's detail
 * gives the worksheet id. Several screens share one looked-up id, so a change to a lookup reaches
 * all the params that use it. A lookup that finds nothing throws and does not pass an undefined id
 * on. The bare import of the sample tasks brings in no name and is there for its side effects.
 */
import { issues } from '../backend/disinfection/issues';
import { tasksOf as disinfectionsOf } from '../backend/disinfection/tasks';
import '../backend/disinfection/sampleTasks';
import { patrolTasks } from '../backend/patrolTasks';
import { rectificationsOf } from '../backend/rectifications';
import type { SampleUser } from '../backend/samples/users';
import { tasksOf as selfTasksOf } from '../backend/selfTasks';
import { findDetail, strategyTasks } from '../backend/strategy/details';
import { applications as earlierTransfers } from '../backend/transfers/patrolTransfers';
import { confirmations, applications as transfers } from '../backend/transfers/strategyTransfers';
import type { RouteName } from '../src/shell/routes/names';
import type { RootParams } from '../src/shell/routes/params';

/** A notification brings no functions along. */
type Sent<Params> = {
  /**
   * Mapping a key to never drops it from the result. NonNullable comes first so that optional
   * callbacks go too: { id: number; onDone?: () => void } becomes { id: number }.
   */
  [Key in keyof Params as NonNullable<Params[Key]> extends (...given: never[]) => unknown
    ? never
    : Key]: Params[Key];
};

/** The first of the samples: the running services have them under the same ids. */
const first = <Sample>(samples: Sample[]) => {
  // An empty array gives undefined here, and the check below turns that into an error and narrows
  // the type. It tests truthiness, so 0 or an empty string as first sample would be refused as
  // well.
  const [sample] = samples;
  if (!sample) throw new Error('no sample');
  return sample;
};

/** Screens that show a part of what is open below them, and leave without it. */
export const screensBelow: Partial<Record<RouteName, RouteName>> = {
  TaskDetailSubmit: 'TaskDetail',
  TaskExternal: 'TaskDetail',
  TaskMiddle: 'SelfTaskDetailStrategy',
};

/** What the screens are opened with for a user, out of what that user can see. */
export const sampleParams = (user: SampleUser): { [Name in RouteName]?: Sent<RootParams[Name]> } => {
  const shopId = first(user.shopIds);
  const isGrayUser = user.gray;
  const { id: selfTaskId, worksheets } = first(selfTasksOf(user));
  // The items of the first worksheet only, in the order of its categories, which fits the
  // worksheetIndex of 0 passed below. The first item is then also item 0 of category 0, as
  // PhotosScreen is told, provided the first category is not empty.
  const items = first(worksheets).categories.flatMap((category) => category.items);
  const { taskWorksheetItemId } = first(items);
  const own = patrolTasks.filter(({ inspectorId }) => inspectorId === user.id);
  // The user's own patrols come first and the whole list is the fallback, so a user without
  // patrols still gets an id. This throws only when there are no patrols at all.
  const { taskId } = first([...own, ...patrolTasks]);
  // The task has to be of the same shop, because TaskMiddle receives this task id and shopId side
  // by side.
  const strategyTaskId = first(strategyTasks.filter((task) => task.shopId === shopId)).taskId;
  const worksheetId = first(findDetail(strategyTaskId).worksheets).id;
  const disinfections = disinfectionsOf(user);
  // Only a completed disinfection will do here. Its id and type are taken from one record because
  // ReportRectification is given both.
  const { id, type: disinfectionType } = first(disinfections.filter(({ status }) => status === 'COMPLETE'));
  const asked = first(disinfections.filter(({ request }) => request)).id;
  const isWaiting = ({ status }: { status: string }) => status === 'NEW' || status === 'WAIT';
  // Waiting disinfections are put in front of the full list. With the statuses COMPLETE, WAIT the
  // second one is taken; with COMPLETE alone, that one is. NEW has no precedence over WAIT, the
  // order of the list decides.
  const open = first([...disinfections.filter(isWaiting), ...disinfections]).id;
  const rectification = { type: 'feedback', id: first(rectificationsOf(user)).id };
  const issue = { id: first(issues).id, shopId };
  // The year follows the clock while the month stays 1, so the period is never one that has yet to
  // begin.
  const month = { vestingYear: new Date().getFullYear(), vestingMonth: 1 };
  return {
    AIIdentifyError: { id: rectification.id },
    AllotDisinfectionFirm: { id: open },
    Archives: { id: 801 },
    CertificationExample: { url: '/samples/fryer.svg' },
    CommonGallery: { taskId, taskType: 'PATROL' },
    CreateDisinfection: { taskId: asked },
    DiagnoseWeekReport: { isGrayUser },
    DiagnosisDetail: { id: 1, shopId, isGrayUser },
    DisinfectionCheckOut: { taskId: open, signature: '/samples/signature.svg' },
    DisinfectionReportFilter: { type: 'worksheet' },
    DisinfectionSignIn: { taskId: open },
    DisinfectionTaskDetail: { id },
    EmergencySituation: { id: asked },
    ExecuteTimeSelect: { id: first(confirmations).id },
    FaceApprovalDetail: { taskId: 1 },
    Gallery: { taskId: id },
    HistoryDiagnosisWeekly: { isGrayUser },
    LibraryGallery: { folderName: '1001 上海南京东路店' },
    Notice: { isGrayUser },
    NoticeDetail: { id: 5001 },
    OilRecordDetailSheet: month,
    OilRecordDetailSheetStrategy: month,
    OnShopPass: issue,
    OnShopReject: issue,
    OnSiteAllotDisinfectionFirm: { id: open },
    OnSiteDisinfectionTaskDetail: { id: open },
    OnlineReject: issue,
    PatrolTaskDetailStrategy: { taskId },
    PhotosScreen: {
      id: selfTaskId,
      worksheetType: 'SELF',
      taskWorksheetItemId,
      worksheetIndex: 0,
      categoryIndex: 0,
      categoryItemsIndex: 0,
      shopId,
    },
    PlanSelectionSheet: { type: 'worksheet' },
    ReportDetail: { id },
    ReportRectification: { taskId: id, shopId, disinfectionType },
    SecondSupplierSignIn: { taskId, shopId },
    SecondSupplierSignOut: { taskId, shopId },
    SelfTaskDetailStrategy: { taskId: strategyTaskId },
    Signature: { taskId: open },
    SituationDescription: { init: { id: 1, worksheetItemContent: '地面无积水' }, pass: false },
    StrategyTransferApplyDetail: { id: first(transfers).id },
    SupervisorGallery: { taskId, shopId },
    TaskDetail: { id: selfTaskId },
    TaskDetailSubmit: {
      id: selfTaskId,
      worksheetType: 'SELF',
      worksheetIndex: 0,
      taskWorksheetItemIds: items.map((item) => item.taskWorksheetItemId),
      isLast: false,
    },
    TaskExternal: { id: selfTaskId, sheetCount: worksheets.length, worksheetIndex: 0 },
    TaskFeedback: rectification,
    TaskFeedbackScreen: { id: rectification.id },
    TaskGallery: { taskId: selfTaskId, taskType: 'SELF' },
    TaskMiddle: { taskId: strategyTaskId, worksheetId, shopId, taskType: 'SELF' },
    TaskRemark: { content: '地面无积水' },
    TaskSituationDescription: {
      subject: 'fail 1',
      showConfig: { reason: true, camera: true, remark: true, rectify: true },
    },
    TransferApplyForDetail: { id: first(earlierTransfers).id },
    TransferPersonnelSelect: { taskId, isGrayUser },
    VideoScreen: { shopId },
    WorkExecuteEditApply: { type: '_48_HOURS_ARRIVE_SHOP' },
    WorkExecuteEditApplyDetail: { id: 900, type: '_48_HOURS_ARRIVE_SHOP' },
  };
};
