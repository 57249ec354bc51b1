/*
 * Declares the screens that open above the tabs, in one list per group of users, and joins the
 * lists into the flat array `routes`. Each entry pairs a name from the router tables with a
 * function from `screens`. That function is stored here and not called; whoever needs the
 * component calls `getComponent()`. Most entries come straight from `route`, some get a
 * `permission` spread on, and those with other header options are written out. As the joined array
 * is flat, a name has to be unique across all five lists and not just within its own.
 */
import { screens } from './screens';
import {
  CommonRouterTable,
  DisinfectionRouterTable,
  type RouteName,
  SecondSupplierRouterTable,
  ShopRouterTable,
  SupervisorRouterTable,
} from './shell/routes/names';
import { shopPermission, supervisorPermission } from './shell/routes/permissions/permissionEnums';
import type { RouteConfig } from './shell/routes/types';

/**
 * Goes on `ShopSelected` and `VideoScreen`, which stand in the list for all roles. Supervisors and
 * shops have separate enums, each with its own member 视频监控, so an entry with one code alone would
 * leave out the permission of the other group. Both entries hold this very array: a code added
 * here reaches both, and changing the `permission` of one in place would change the other too. An
 * entry that concerns one group writes its own array, as `License` does with 证照管理 from the shop
 * enum. `ShopSelection` carries no permission, though its title is the same as that of
 * `ShopSelected`.
 */
const videoCodes = [
  supervisorPermission.MyPermissionEnum.视频监控,
  shopPermission.HomePermissionEnum.视频监控,
];

/**
 * Builds an entry whose only option is its title. For `VideoScreen` it returns the name,
 * `screens.VideoScreen` and `{ title: '视频巡检' }`, and the spread around the call then sets
 * `permission` beside them. That works because `permission` is a key of the entry itself. An
 * `options` written after such a spread would replace the whole object and lose the title, so
 * `ChangePassword` and `MapSelection`, which set header options, spell out all their keys. The
 * type `RouteName` keeps out unknown names at compile time, but a name used twice still compiles
 * and shows up in the test of the routes.
 */
const route = (name: RouteName, getComponent: RouteConfig['getComponent'], title: string): RouteConfig => ({
  name,
  getComponent,
  options: { title },
});

/** Second-party auditors */
export const SecondSupplierRoute: RouteConfig[] = [
  route(SecondSupplierRouterTable.SecondSupplierSignIn, screens.SecondAuditSignIn, '签到'),
  route(SecondSupplierRouterTable.SecondSupplierSignOut, screens.SecondAuditSignout, '签离'),
];

/**
 * One screen may serve several routes: `OnlineReject`, `OnShopReject` and `OnShopPass` all load
 * `screens.TaskFeedback` and differ here only in name and title, so a change to that screen
 * touches all three, and the shop routes `TaskFeedback` and `AIIdentifyError` as well. Titles may
 * repeat, as 签到 and 签离 do in the list before, because only names identify a route. The table that
 * a name comes from does not decide its list: `ReportDetail` belongs to `DisinfectionRouterTable`
 * but is listed under `CommonRoute`. Listing it here again would put the same name into `routes`
 * twice.
 */
export const DisinfectionRoute: RouteConfig[] = [
  route(DisinfectionRouterTable.Signature, screens.SignatureScreen, '电子签名'),
  route(DisinfectionRouterTable.DisinfectionCheckOut, screens.DisinfectionCheckout, '签离'),
  route(DisinfectionRouterTable.DisinfectionSignIn, screens.DisinfectionSignIn, '签到'),
  route(DisinfectionRouterTable.AllotDisinfectionFirm, screens.AllotFirm, '分配消杀公司'),
  route(DisinfectionRouterTable.Jurisdiction, screens.Jurisdiction, '管辖区域'),
  route(DisinfectionRouterTable.Archives, screens.ArchivesIndex, '消杀公司档案'),
  route(DisinfectionRouterTable.SituationDescription, screens.SituationDescriptionIndex, '情况说明'),
  route(DisinfectionRouterTable.RectificationFeedBack, screens.TodoRectified, '问题整改追踪'),
  route(DisinfectionRouterTable.OnlineReject, screens.TaskFeedback, '在线审核驳回'),
  route(DisinfectionRouterTable.OnShopReject, screens.TaskFeedback, '到店审核驳回'),
  route(DisinfectionRouterTable.OnShopPass, screens.TaskFeedback, '到店审核通过'),
  route(DisinfectionRouterTable.ReportRectification, screens.ReportRectification, '整改跟踪'),
  route(DisinfectionRouterTable.Gallery, screens.DisinfectionGallery, '任务照片'),
];

/** All roles */
export const CommonRoute: RouteConfig[] = [
  route(CommonRouterTable.Certification, screens.LicenseScreen, '证照'),
  route(DisinfectionRouterTable.ReportDetail, screens.ReportDetail, '报告详情'),
  route(CommonRouterTable.CertificationExample, screens.LicenseExample, '示例图片'),
  route(CommonRouterTable.CommonGallery, screens.CommonGallery, '任务图库'),
  route(CommonRouterTable.PhotosScreen, screens.PhotoScreen, '任务照片'),
  {
    name: CommonRouterTable.ChangePassword,
    getComponent: screens.ChangePasswordScreen,
    options: { title: '', headerTransparent: true },
  },
  route(CommonRouterTable.Notice, screens.NoticeScreen, '通知'),
  route(CommonRouterTable.NoticeDetail, screens.NoticeDetailScreen, '通知详情'),
  route(CommonRouterTable.FaceManage, screens.FaceManageScreen, '人脸管理'),
  route(CommonRouterTable.ProblemFeedback, screens.ProblemFeedbackScreen, '问题反馈'),
  route(CommonRouterTable.Organization, screens.OrganizationScreen, '组织架构'),
  {
    name: CommonRouterTable.MapSelection,
    getComponent: screens.MapSelection,
    options: { headerShown: false },
  },
  route(CommonRouterTable.ShopSelection, screens.ShopListScreen, '选择门店'),
  {
    ...route(CommonRouterTable.ShopSelected, screens.SelectedShopScreen, '选择门店'),
    permission: videoCodes,
  },
  { ...route(CommonRouterTable.VideoScreen, screens.VideoScreen, '视频巡检'), permission: videoCodes },
  route(CommonRouterTable.Face, screens.FaceScreen, '人脸识别'),
  route(CommonRouterTable.TaskCenterScreen, screens.TaskCenterScreen, '任务中心'),
  route(CommonRouterTable.ReportCenter, screens.ReportCenterScreen, '报告中心'),
  route(CommonRouterTable.TaskFeedbackScreen, screens.TaskFeedbackScreen, '整改反馈'),
  route(CommonRouterTable.TaskMiddle, screens.TaskMiddle, ''),
  route(CommonRouterTable.TaskRemark, screens.TaskRemark, '添加备注'),
  route(CommonRouterTable.DisinfectionTaskDetail, screens.DisinfectionTaskDetail, '任务详情'),
  route(CommonRouterTable.OnSiteAllotDisinfectionFirm, screens.AllotFirm, '分配消杀公司'),
];

/** Shop roles */
export const QVShopRoute: RouteConfig[] = [
  route(ShopRouterTable.ShopTaskCenter, screens.TaskCenter, '任务中心'),
  route(ShopRouterTable.TaskDetail, screens.ShopTaskDetail, '任务详情'),
  route(ShopRouterTable.HistorySelfTask, screens.HistorySelfTask, '历史自检任务'),
  route(ShopRouterTable.TaskDetailSubmit, screens.TaskDetailSubmitScreen, '检查表'),
  route(ShopRouterTable.TaskExternal, screens.TaskExternalProduct, '提示'),
  route(ShopRouterTable.TaskRectification, screens.TaskRectificationScreen, '整改任务'),
  {
    ...route(ShopRouterTable.License, screens.LicenseScreen, '证照管理'),
    permission: [shopPermission.MyPermissionEnum.证照管理],
  },
  route(ShopRouterTable.LibraryShopList, screens.LibraryShopList, '图库管理'),
  route(ShopRouterTable.LibraryGallery, screens.LibraryGallery, '图库管理'),
  route(ShopRouterTable.TaskFeedback, screens.TaskFeedback, '整改反馈'),
  route(ShopRouterTable.AIIdentifyError, screens.TaskFeedback, 'AI识别错误'),
  route(ShopRouterTable.ERPEntry, screens.ERPEntry, '货物管理'),
  route(ShopRouterTable.FoodSafeArchives, screens.FoodSafeArchives, '食安档案'),
  route(ShopRouterTable.FoodSafeArchivesStrategy, screens.FoodSafeArchivesStrategyIndex, '食安档案-策略'),
  route(ShopRouterTable.DisinfectionReport, screens.DisinfectionReport, '消杀报告'),
  route(ShopRouterTable.FoodSafetyHandbook, screens.FoodSystemManual, '食安手册'),
  route(ShopRouterTable.FoodSafetyHandbookStrategy, screens.FoodSafetyHandbookStrategyIndex, '食安手册-策略'),
  route(ShopRouterTable.OilRecordList, screens.OilRecordList, '测油/换油记录表'),
  route(ShopRouterTable.OilRecordListStrategy, screens.OilRecordListStrategyIndex, '测油/换油记录表-策略'),
  route(ShopRouterTable.OilRecordDetailSheet, screens.OilRecordDetailSheet, '换油记录表'),
  route(
    ShopRouterTable.OilRecordDetailSheetStrategy,
    screens.OilRecordDetailSheetStrategyIndex,
    '换油记录表-策略',
  ),
  route(ShopRouterTable.SelfTaskDetailStrategy, screens.TaskDetailStrategy, '任务详情-策略'),
  route(ShopRouterTable.WorkExecuteEditApply, screens.FoodSafeEditApply, '任务执行修改申请'),
  route(ShopRouterTable.WorkExecuteEditApplyDetail, screens.FoodSafeApplyDetail, '任务执行修改申请详情'),
  route(ShopRouterTable.TaskGallery, screens.TaskGallery, '任务图库'),
];

/** Brand staff */
export const QVSupervisorRoute: RouteConfig[] = [
  route(SupervisorRouterTable.OnSiteTaskPlanList, screens.SupervisorPlanScreen, '计划管理'),
  route(SupervisorRouterTable.PlanSelectionSheet, screens.PlanSelectionSheet, '选择'),
  route(SupervisorRouterTable.OnSiteDisinfectionTaskDetail, screens.DisinfectionTaskDetail, '任务详情'),
  route(SupervisorRouterTable.EmergencySituation, screens.EmergencySituationIndex, '紧急消杀任务详情'),
  route(SupervisorRouterTable.DisinfectionReportFilter, screens.ReportFilter, '选择'),
  route(SupervisorRouterTable.DiagnoseWeekReport, screens.DiagnoseWeekReport, '诊断周报'),
  route(SupervisorRouterTable.DiagnosisDetail, screens.DiagnosisDetail, '诊断明细'),
  route(SupervisorRouterTable.HistoryDiagnosisWeekly, screens.HistoryDiagnosisWeekly, '历史诊断周报'),
  route(SupervisorRouterTable.SupervisorSignIn, screens.SupervisorSignIn, '签到'),
  route(SupervisorRouterTable.SupervisorCheckout, screens.SupervisorCheckout, '签离'),
  route(SupervisorRouterTable.SupervisorGallery, screens.SupervisorGallery, '任务照片'),
  route(SupervisorRouterTable.TransferApplyFor, screens.TransferApplyFor, '任务转办申请'),
  route(SupervisorRouterTable.TransferApplyForDetail, screens.TransferApplyForDetail, '转办申请详情'),
  route(SupervisorRouterTable.TransferPersonnelSelect, screens.TransferPersonnelSelect, '转办人员选择'),
  route(SupervisorRouterTable.CreateDisinfection, screens.CreateDisinfection, '发起紧急消杀任务'),
  route(SupervisorRouterTable.SupervisorOptions, screens.SupervisorOptions, ''),
  route(SupervisorRouterTable.FaceApproval, screens.EmployeeFaces, '员工修改人脸审批'),
  route(SupervisorRouterTable.CreateTask, screens.CreateTask, ''),
  route(SupervisorRouterTable.FaceApprovalDetail, screens.EmployeeFaceDetail, '员工修改人脸审批'),
  route(SupervisorRouterTable.PatrolTaskDetailStrategy, screens.TaskDetailStrategy, '任务详情-策略'),
  route(SupervisorRouterTable.TaskSituationDescription, screens.TaskSituationDescription, '任务详情-策略'),
  route(SupervisorRouterTable.TaskCenterNormal, screens.TaskCenterNormalScreen, '任务中心'),
  route(SupervisorRouterTable.RectificationTask, screens.RectificationTaskScreen, '整改任务'),
  route(SupervisorRouterTable.CrossCheck, screens.AppealList, '申诉待处理任务'),
  route(SupervisorRouterTable.ExecuteConfirm, screens.ExecuteConfirmList, '任务执行时段确认明细'),
  route(SupervisorRouterTable.ExecuteTimeSelect, screens.ExecuteTimeSelect, '任务执行时段确认'),
  route(SupervisorRouterTable.StrategyTransferApplyList, screens.TransferApplyList, '转办任务申请列表'),
  route(SupervisorRouterTable.StrategyTransferApplyDetail, screens.ApplyDetail, '转办任务申请详情'),
];

/** Every route above the tabs. */
export const routes: RouteConfig[] = [
  ...CommonRoute,
  ...QVSupervisorRoute,
  ...QVShopRoute,
  ...SecondSupplierRoute,
  ...DisinfectionRoute,
];
