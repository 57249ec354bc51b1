/*
 * Maps the name of each feature screen to a loader, a function that requires a module and hands
 * back one component from it. Because the require stands inside the function, building this table
 * runs none of the feature modules; a module runs when a loader first asks for it, and later calls
 * get the cached module. The names in `awaited` share one placeholder loader and are spread in
 * first; the real screens follow. The closing `satisfies` has the compiler check the table against
 * ShellScreens and ScreenLoader while its type keeps the exact names.
 */
import type { ShellScreens } from './shell/routes/shellScreens';
import type { ScreenLoader } from './shell/routes/types';

/** Screens that features still have to bring. Until then each opens the placeholder. */
const awaited = ['FaceManageScreen', 'FaceScreen', 'EmployeeFaces', 'EmployeeFaceDetail'] as const;

/**
 * One loader serves all names in `awaited`. To bring a screen, give it an entry below and take its
 * name out of the list; the entry would win in any case, since it comes after the spread. The cast
 * is needed because Object.fromEntries forgets the literal names and leaves plain string keys.
 */
const placeholder: ScreenLoader = () => require('./shell/routes/PlaceholderScreen').PlaceholderScreen;

/** Loads each screen of the features when it is first shown, so that the app starts without them. */
export const screens = {
  ...(Object.fromEntries(awaited.map((name) => [name, placeholder])) as Record<
    (typeof awaited)[number],
    ScreenLoader
  >),

  // The paths are written out because Metro collects dependencies from literal strings when it
  // bundles; a path put together from the name would not be found. What `require` returns is typed
  // as any, so the compiler does not notice when a module renames its export. The name after the
  // dot has to follow by hand, or the loader gives undefined.
  WebViewScreen: () => require('./shell/webView/WebViewScreen').WebViewScreen,
  AuthNavigator: () => require('./shell/login/AuthNavigator').AuthNavigator,
  // Three screens come from this module, which runs once and is then shared. The export here is
  // GalleryIndex, a name that SupervisorGallery also uses, from a module of its own.
  DisinfectionGallery: () => require('./task/gallery/galleryScreens').GalleryIndex,
  TaskGallery: () => require('./task/gallery/galleryScreens').TaskGallery,
  CommonGallery: () => require('./task/gallery/galleryScreens').CommonGallery,
  LicenseScreen: () => require('./archives/license/LicenseScreen').LicenseScreen,
  FoodSafeArchives: () => require('./archives/ArchiveMenu').FoodSafeArchives,
  // The names ending in StrategyIndex each share a module with another screen, as this one does
  // with FoodSafeArchives, so top-level code in that module affects both.
  FoodSafeArchivesStrategyIndex: () => require('./archives/ArchiveMenu').FoodSafeArchivesStrategyIndex,
  DisinfectionReport: () => require('./archives/reports/DisinfectionReport').DisinfectionReport,
  FoodSystemManual: () => require('./archives/handbook/FoodSystemManual').FoodSystemManual,
  // Its partner has a different stem: both come from the module of FoodSystemManual.
  FoodSafetyHandbookStrategyIndex: () =>
    require('./archives/handbook/FoodSystemManual').FoodSafetyHandbookStrategyIndex,
  OilRecordList: () => require('./archives/oil/OilRecordList').OilRecordList,
  OilRecordListStrategyIndex: () => require('./archives/oil/OilRecordList').OilRecordListStrategyIndex,
  OilRecordDetailSheet: () => require('./archives/oil/OilRecordDetailSheet').OilRecordDetailSheet,
  OilRecordDetailSheetStrategyIndex: () =>
    require('./archives/oil/OilRecordDetailSheet').OilRecordDetailSheetStrategyIndex,
  ERPEntry: () => require('./archives/erp/ERPEntry').ERPEntry,
  DisinfectionTaskDetail: () => require('./disinfection/task/Detail').Detail,
  SituationDescriptionIndex: () =>
    require('./disinfection/situation/SituationDescriptionIndex').SituationDescriptionIndex,
  TodoRectified: () => require('./disinfection/issues/TodoRectified').TodoRectified,
  ReportRectification: () => require('./disinfection/issues/ReportRectification').ReportRectification,
  // Two modules export a component named Home, this one and the supervisor's. Search by key and
  // path, not by component name.
  DisinfectionHome: () => require('./disinfection/reportCentre/Home').Home,
  // Task is exported by three modules of this table: here, for ShopTask and for AuditorTask.
  DisinfectionTask: () => require('./disinfection/companyTasks/Task').Task,
  ReportFilter: () => require('./disinfection/reportCentre/ReportFilter').ReportFilter,
  ReportDetail: () => require('./disinfection/report/ReportDetail').ReportDetail,
  SignatureScreen: () => require('./disinfection/signing/SignatureScreen').SignatureScreen,
  DisinfectionCheckout: () => require('./disinfection/signing/DisinfectionCheckout').DisinfectionCheckout,
  DisinfectionSignIn: () => require('./disinfection/signing/DisinfectionSignIn').DisinfectionSignIn,
  AllotFirm: () => require('./disinfection/company/AllotFirm').AllotFirm,
  ArchivesIndex: () => require('./disinfection/company/ArchivesIndex').ArchivesIndex,
  // The export is JurisdictionIndex. AppealList further down loads a component of the same name,
  // but from schedule/appeals.
  Jurisdiction: () => require('./disinfection/company/JurisdictionIndex').JurisdictionIndex,
  EmergencySituationIndex: () =>
    require('./disinfection/emergency/EmergencySituationIndex').EmergencySituationIndex,
  CreateDisinfection: () => require('./disinfection/emergency/CreateDisinfection').CreateDisinfection,
  LicenseExample: () => require('./archives/license/LicenseExample').LicenseExample,
  NoticeScreen: () => require('./home/messages/NoticeScreen').NoticeScreen,
  NoticeDetailScreen: () => require('./home/messages/NoticeDetailScreen').NoticeDetailScreen,
  OrganizationScreen: () => require('./home/organization/OrganizationScreen').OrganizationScreen,
  ShopHome: () => require('./home/shop/Shop').Shop,
  SupervisorHome: () => require('./home/supervisor/Home').Home,
  ShopListScreen: () => require('./home/shopPicker/ShopListScreen').ShopListScreen,
  SelectedShopScreen: () => require('./video/shopSelection/SelectedShopScreen').SelectedShopScreen,
  LibraryShopList: () => require('./video/library/LibraryShopList').LibraryShopList,
  LibraryGallery: () => require('./video/library/LibraryGallery').LibraryGallery,
  VideoScreen: () => require('./video/player/VideoScreen').VideoScreen,
  ShopTaskDetail: () => require('./selfCheck/execution/ShopTaskDetail').ShopTaskDetail,
  TaskDetailSubmitScreen: () => require('./selfCheck/review/TaskDetailSubmitScreen').TaskDetailSubmitScreen,
  TaskExternalProduct: () => require('./selfCheck/expiry/TaskExternalProduct').TaskExternalProduct,
  TaskDetailStrategy: () => require('./strategy/detail/TaskDetailStrategy').TaskDetailStrategy,
  TaskSituationDescription: () =>
    require('./strategy/situation/TaskSituationDescription').TaskSituationDescription,
  ReportCenterScreen: () => require('./strategy/reports/ReportCenterScreen').ReportCenterScreen,
  TaskMiddle: () => require('./strategy/detail/TaskMiddle').TaskMiddle,
  PhotoScreen: () => require('./selfCheck/PhotoScreen').PhotoScreen,
  TaskRemark: () => require('./selfCheck/TaskRemark').TaskRemark,
  // This comes from newCentre, while TaskCenter comes from taskCentre: different modules behind
  // similar names, so check the path before editing either.
  TaskCenterScreen: () => require('./schedule/newCentre/TaskCenterScreen').TaskCenterScreen,
  CreateTask: () => require('./schedule/newCentre/CreateTask').CreateTask,
  AppealList: () => require('./schedule/appeals/JurisdictionIndex').JurisdictionIndex,
  TaskRectificationScreen: () =>
    require('./schedule/rectification/TaskRectificationScreen').TaskRectificationScreen,
  RectificationTaskScreen: () =>
    require('./schedule/rectification/list/RectificationTaskScreen').RectificationTaskScreen,
  TaskFeedback: () => require('./schedule/rectification/feedback/TaskFeedback').TaskFeedback,
  TaskFeedbackScreen: () =>
    require('./schedule/rectification/feedback/TaskFeedbackScreen').TaskFeedbackScreen,
  ShopTask: () => require('./schedule/shopTask/Task').Task,
  TaskCenter: () => require('./schedule/taskCentre/TaskCenter').TaskCenter,
  // useCurrentShop looks for this name among the open routes to decide whether the shared filters
  // are still needed, so a new name has to be carried over there and to taskCentre/routes.ts.
  HistorySelfTask: () => require('./schedule/taskCentre/HistorySelfTask').HistorySelfTask,
  SupervisorScheduleScreen: () =>
    require('./schedule/supervisor/SupervisorScheduleScreen').SupervisorScheduleScreen,
  TaskCenterNormalScreen: () =>
    require('./schedule/supervisor/patrolCentre/patrolCentreScreens').TaskCenterNormalScreen,
  PlanSelectionSheet: () => require('./visit/plans/selection/PlanSelectionSheet').PlanSelectionSheet,
  SupervisorSignIn: () => require('./visit/shopVisit/SupervisorSignIn').SupervisorSignIn,
  SupervisorCheckout: () => require('./visit/shopVisit/SupervisorCheckout').SupervisorCheckout,
  SupervisorOptions: () => require('./visit/shopVisit/SupervisorOptions').SupervisorOptions,
  SecondAuditSignIn: () => require('./visit/secondAudit/SecondAuditSignIn').SecondAuditSignIn,
  SecondAuditSignout: () => require('./visit/secondAudit/SecondAuditSignout').SecondAuditSignout,
  SupervisorGallery: () => require('./visit/gallery/GalleryIndex').GalleryIndex,
  // The export is MapScreen although the file is Map, so neither the key nor the file name leads
  // to it.
  MapSelection: () => require('./visit/mapPicker/Map').MapScreen,
  AuditorTask: () => require('./visit/secondAudit/lists/Task').Task,
  SupervisorPlanScreen: () => require('./visit/plans/SupervisorPlanScreen').SupervisorPlanScreen,
  AuditorReport: () => require('./visit/secondAudit/lists/Report').Report,
  ChangePasswordScreen: () => require('./account/password/ChangePasswordScreen').ChangePasswordScreen,
  ProblemFeedbackScreen: () => require('./account/feedback/ProblemFeedbackScreen').ProblemFeedbackScreen,
  ProfileScreen: () => require('./account/profile/ProfileScreen').ProfileScreen,
  DiagnosisDetail: () => require('./diagnosis/screens/DiagnosisDetail').DiagnosisDetail,
  DiagnoseWeekReport: () => require('./diagnosis/screens/DiagnoseWeekReport').DiagnoseWeekReport,
  HistoryDiagnosisWeekly: () => require('./diagnosis/screens/HistoryDiagnosisWeekly').HistoryDiagnosisWeekly,
  TransferApplyFor: () => require('./transfer/patrol/TransferApplyFor').TransferApplyFor,
  // The key says ApplyFor where the component says Apply. ApplyDetail at the end of the table is a
  // separate screen from transfer/strategy.
  TransferApplyForDetail: () => require('./transfer/patrol/TransferApplyDetail').TransferApplyDetail,
  TransferPersonnelSelect: () => require('./transfer/patrol/TransferPersonnelSelect').TransferPersonnelSelect,
  FoodSafeEditApply: () => require('./transfer/foodSafe/FoodSafeEditApply').FoodSafeEditApply,
  FoodSafeApplyDetail: () => require('./transfer/foodSafe/FoodSafeApplyDetail').FoodSafeApplyDetail,
  ExecuteConfirmList: () => require('./transfer/strategy/ExecuteConfirmList').ExecuteConfirmList,
  ExecuteTimeSelect: () => require('./transfer/strategy/ExecuteTimeSelect').ExecuteTimeSelect,
  TransferApplyList: () => require('./transfer/strategy/TransferApplyList').TransferApplyList,
  ApplyDetail: () => require('./transfer/strategy/ApplyDetail').ApplyDetail,
} satisfies ShellScreens & Record<string, ScreenLoader>;
