/*
 * Maps screen names to functions that return the component when called. Names in awaited share one
 * placeholder loader, and the remaining entries each require their own module. Object.fromEntries
 * forgets the exact names, so the cast restores them, while satisfies checks the entries without
 * widening the keys. To bring a screen, take its name off awaited and add a loader under the same
 * key, so that code using the key stays as it is.
 */
import type { ComponentType } from 'react';

/**
 * The component comes back directly and not as a promise, hence require in the loaders instead of
 * a dynamic import.
 */
type Loader = () => ComponentType;

/** Screens that features still have to bring. Until then each opens the placeholder. */
const awaited = [
  'ReportCenterScreen',
  'TaskMiddle',
  'TaskDetailStrategy',
  'TaskSituationDescription',

  'TaskFeedback',
  'TaskCenterScreen',
  'TaskFeedbackScreen',
  'TaskCenter',
  'HistorySelfTask',
  'TaskRectificationScreen',
  'CreateTask',
  'TaskCenterNormalScreen',
  'RectificationTaskScreen',
  'AppealList',

  'ChangePasswordScreen',
  'FaceManageScreen',
  'ProblemFeedbackScreen',
  'FaceScreen',
  'EmployeeFaces',
  'EmployeeFaceDetail',

  'SecondAuditSignIn',
  'SecondAuditSignout',
  'MapSelection',
  'SupervisorPlanScreen',
  'PlanSelectionSheet',
  'SupervisorSignIn',
  'SupervisorCheckout',
  'SupervisorGallery',
  'SupervisorOptions',

  'NoticeScreen',
  'NoticeDetailScreen',
  'OrganizationScreen',
  'ShopListScreen',

  'SignatureScreen',
  'DisinfectionCheckout',
  'DisinfectionSignIn',
  'AllotFirm',
  'Jurisdiction',
  'ArchivesIndex',
  'SituationDescriptionIndex',
  'TodoRectified',
  'ReportRectification',
  'ReportDetail',
  'DisinfectionTaskDetail',
  'EmergencySituationIndex',
  'ReportFilter',
  'CreateDisinfection',

  'FoodSafeEditApply',
  'FoodSafeApplyDetail',
  'DiagnoseWeekReport',
  'DiagnosisDetail',
  'HistoryDiagnosisWeekly',
  'TransferApplyFor',
  'TransferApplyForDetail',
  'TransferPersonnelSelect',
  'ExecuteConfirmList',
  'ExecuteTimeSelect',
  'TransferApplyList',
  'ApplyDetail',

  'LicenseScreen',
  'LicenseExample',
  'ERPEntry',
  'FoodSafeArchives',
  'FoodSafeArchivesStrategyIndex',
  'DisinfectionReport',
  'FoodSystemManual',
  'FoodSafetyHandbookStrategyIndex',
  'OilRecordList',
  'OilRecordListStrategyIndex',
  'OilRecordDetailSheet',
  'OilRecordDetailSheetStrategyIndex',

  'SelectedShopScreen',
  'VideoScreen',

  'ShopHome',
  'SupervisorHome',
  'SupervisorScheduleScreen',
  'DisinfectionHome',
  'DisinfectionTask',
  'AuditorReport',
  'AuditorTask',
] as const;

/**
 * A module is evaluated once and then cached, so repeated calls return the same component and
 * React sees no change of type.
 */
const placeholder: Loader = () => require('./PlaceholderScreen').PlaceholderScreen;

/** Loads each screen of the features when it is first shown, so that the app starts without them. */
export const screens = {
  ...(Object.fromEntries(awaited.map((name) => [name, placeholder])) as Record<
    (typeof awaited)[number],
    Loader
  >),

  // The path is written out in each loader because Metro resolves require calls while bundling and
  // can't follow a computed path.
  WebViewScreen: () => require('../webView/WebViewScreen').WebViewScreen,
  AuthNavigator: () => require('../login/AuthNavigator').AuthNavigator,
  // The key need not match the export: this one yields GalleryIndex. The three gallery loaders
  // share a module, so the first one called evaluates it for the others too.
  DisinfectionGallery: () => require('@/task/gallery/galleryScreens').GalleryIndex,
  TaskGallery: () => require('@/task/gallery/galleryScreens').TaskGallery,
  CommonGallery: () => require('@/task/gallery/galleryScreens').CommonGallery,
  LibraryShopList: () => require('@/video/library/LibraryShopList').LibraryShopList,
  LibraryGallery: () => require('@/video/library/LibraryGallery').LibraryGallery,
  ShopTaskDetail: () => require('@/task/selfCheck/execution/ShopTaskDetail').ShopTaskDetail,
  TaskDetailSubmitScreen: () =>
    require('@/task/selfCheck/review/TaskDetailSubmitScreen').TaskDetailSubmitScreen,
  TaskExternalProduct: () => require('@/task/expiry/TaskExternalProduct').TaskExternalProduct,
  PhotoScreen: () => require('@/task/selfCheck/PhotoScreen').PhotoScreen,
  TaskRemark: () => require('@/task/selfCheck/TaskRemark').TaskRemark,
  // The module exports plain Task; the key tells it from the other task screens, such as
  // AuditorTask.
  ShopTask: () => require('@/schedule/shopTask/Task').Task,
  ProfileScreen: () => require('@/account/screens/ProfileScreen').ProfileScreen,
} satisfies Record<string, Loader>;
