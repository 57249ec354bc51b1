/**
 * The names of the screens above the tabs. A name without a route in `src/routes.ts` is reserved: going
 * there tells the user that it is not permitted.
 */

const names = <Name extends string>(...all: Name[]) =>
  Object.fromEntries(all.map((name) => [name, name])) as { readonly [Each in Name]: Each };

/** Shop staff. */
export const ShopRouterTable = names(
  'ShopTaskCenter',
  'HistorySelfTask',
  'TaskRectification',
  'TaskDetail',
  'TaskDetailSubmit',
  'TaskExternal',
  'License',
  'LibraryShopList',
  'LibraryGallery',
  'TaskFeedback',
  'AIIdentifyError',
  'ERPEntry',
  'FoodSafeArchives',
  'FoodSafeArchivesStrategy',
  'FoodSafetyHandbook',
  'FoodSafetyHandbookStrategy',
  'DisinfectionReport',
  'OilRecordList',
  'OilRecordListStrategy',
  'OilRecordDetailSheet',
  'OilRecordDetailSheetStrategy',
  'SelfTaskDetailStrategy',
  'WorkExecuteEditApply',
  'WorkExecuteEditApplyDetail',
  'TaskGallery',
  'Task',
  'TaskData',
  'TaskReport',
  'TaskReportDetail',
  'TaskRectSelfCheck',
  'TaskRectOnSite',
  'TaskRectVideo',
  'TaskRectAI',
  'TaskRectTrack',
  'TaskRectFeedback',
);

/** Second-party auditors. */
export const SecondSupplierRouterTable = names('SecondSupplierSignIn', 'SecondSupplierSignOut');

/** Brand staff. */
export const SupervisorRouterTable = names(
  'OnSiteTaskPlanList',
  'PlanSelectionSheet',
  'OnSiteDisinfectionTaskDetail',
  'EmergencySituation',
  'DisinfectionReportFilter',
  'DiagnoseWeekReport',
  'DiagnosisDetail',
  'HistoryDiagnosisWeekly',
  'SupervisorSignIn',
  'SupervisorCheckout',
  'SupervisorGallery',
  'TransferApplyFor',
  'TransferApplyForDetail',
  'TransferPersonnelSelect',
  'CreateDisinfection',
  'CreateTask',
  'SupervisorOptions',
  'FaceApproval',
  'FaceApprovalDetail',
  'PatrolTaskDetailStrategy',
  'TaskSituationDescription',
  'TaskCenterNormal',
  'RectificationTask',
  'CrossCheck',
  'ExecuteConfirm',
  'ExecuteTimeSelect',
  'StrategyTransferApplyList',
  'StrategyTransferApplyDetail',
  'SelfCheckReportDetail',
  'SelfCheckReportComment',
  'SelfCheckReportApprove',
  'OnSiteReportDetail',
  'OnSiteReportComment',
  'OnSiteReportApprove',
  'OnSiteTaskPlan',
  'OnSiteTaskPlanEdit',
  'OnSiteTaskPlanOut',
  'OnSiteTaskPlanOutCreate',
  'OnSiteTaskPlanCheckList',
);

/**
 * Screens of disinfection companies. Each member's value is its own name with its literal type, so
 * DisinfectionRouterTable.Gallery is the text 'Gallery' and a misspelt member fails to compile.
 * The tables feed one set of navigator names, so an entry here must also differ from those in the
 * other tables: 'Gallery' stands beside 'TaskGallery' and 'CommonGallery'. Not every disinfection
 * screen belongs to this table, since 'DisinfectionTaskDetail' is in CommonRouterTable and
 * 'CreateDisinfection' in SupervisorRouterTable.
 */
export const DisinfectionRouterTable = names(
  'Signature',
  'DisinfectionCheckOut',
  'DisinfectionSignIn',
  'AllotDisinfectionFirm',
  'Jurisdiction',
  'Archives',
  'SituationDescription',
  'RectificationFeedBack',
  'OnlineReject',
  'OnShopReject',
  'OnShopPass',
  'ReportRectification',
  'ReportDetail',
  'Gallery',
);

/** Every role. */
export const CommonRouterTable = names(
  'PhotosScreen',
  'CommonGallery',
  'ChangePassword',
  'FaceManage',
  'Face',
  'Certification',
  'CertificationExample',
  'Notice',
  'NoticeDetail',
  'ProblemFeedback',
  'Organization',
  'MapSelection',
  'ShopSelection',
  'ShopSelected',
  'VideoScreen',
  'TaskCenterScreen',
  'ReportCenter',
  'TaskFeedbackScreen',
  'TaskMiddle',
  'TaskRemark',
  'DisinfectionTaskDetail',
  'OnSiteAllotDisinfectionFirm',
  'RoleScreen',
  'DiagnoseWeekReportScreen',
);

/**
 * Keys can stand for the route names because names() maps each name to itself. A name added to one
 * of these tables joins the union by itself, but a new table has to be added here by hand.
 * RootParams gives each member either its line in RouteParams or, without one, an optional object.
 * A union merges equal members silently, so a name used in two tables causes no type error here;
 * the test of the route lists catches it once both have routes.
 */
export type RouteName =
  | keyof typeof ShopRouterTable
  | keyof typeof SecondSupplierRouterTable
  | keyof typeof SupervisorRouterTable
  | keyof typeof DisinfectionRouterTable
  | keyof typeof CommonRouterTable;
