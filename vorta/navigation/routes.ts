import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RepairRoute } from './params';

interface Route {
  name: RepairRoute;
  /** Loads the screen when it is first opened. */
  getComponent: () => ComponentType;
  options: NativeStackNavigationOptions;
}

const route = (name: RepairRoute, title: string, getComponent: Route['getComponent']): Route => ({
  name,
  getComponent,
  options: { title },
});

/** The screen draws its own header. */
const headless = (name: RepairRoute, title: string, getComponent: Route['getComponent']): Route => ({
  name,
  getComponent,
  options: { title, headerShown: false },
});

/** The screens of the repair app. The first one opens where the host names none. */
export const routes: Route[] = [
  headless('home', '首页', () => require('../home/RepairHomeScreen').RepairHomeScreen),
  route('shop-device', '我的设备', () => require('../equipment/screens/registerScreens').ShopDeviceScreen),
  route(
    'shop-device-search',
    '设备搜索',
    () => require('../equipment/screens/registerScreens').ShopDeviceSearchScreen,
  ),
  route('select-device', '选择设备', () => require('../repair/screens/selectScreens').SelectDeviceScreen),
  route('device-repair', '设备维修', () => require('../repair/screens/repairScreens').DeviceRepairScreen),
  route(
    'device-repair-search',
    '选择设备',
    () => require('../repair/screens/selectScreens').DeviceRepairSearchScreen,
  ),
  route('device-bind', '绑定设备', () => require('../equipment/screens/DeviceBindScreen').DeviceBindScreen),
  route(
    'device-detail',
    '设备详情',
    () => require('../equipment/screens/DeviceDetailScreen').DeviceDetailScreen,
  ),
  route(
    'device-library',
    '设备库',
    () => require('../equipment/screens/registerScreens').DeviceLibraryScreen,
  ),
  route(
    'device-library-search',
    '设备库',
    () => require('../equipment/screens/registerScreens').DeviceLibrarySearchScreen,
  ),
  route(
    'contract-detail',
    '新增联系人',
    () => require('../contacts/screens/ContactEditScreen').ContactEditScreen,
  ),
  route(
    'device-repair-result',
    '设备维修',
    () => require('../repair/screens/RepairResultScreen').RepairResultScreen,
  ),
  headless('audit-list', '门店售后报修', () => require('../audits/screens/listScreens').AuditListScreen),
  headless('task-order', '任务单据', () => require('../audits/screens/listScreens').TaskOrderScreen),
  headless('audit-detail', '审批详情', () => require('../audits/screens/detailScreens').AuditDetailScreen),
  route('work-list', '工单列表', () => require('../orders/screens/WorkOrderListScreen').WorkOrderListScreen),
  headless(
    'work-order-detail',
    '工单详情',
    () => require('../orders/screens/WorkOrderDetailScreen').WorkOrderDetailScreen,
  ),
  route(
    'work-order-reject',
    '请选择取消工单原因',
    () => require('../orders/screens/CancelOrderScreen').CancelOrderScreen,
  ),
  route(
    'estimate-reject',
    '预估单驳回',
    () => require('../audits/screens/rejectScreens').EstimateRejectScreen,
  ),
  headless('acceptance', '维修回执单', () => require('../orders/screens/AcceptanceScreen').AcceptanceScreen),
  route('acceptance-reject', '验收驳回', () => require('../audits/screens/rejectScreens').AcceptanceReject),
  route(
    'shop-facility',
    '我的设施',
    () => require('../equipment/screens/registerScreens').ShopFacilityScreen,
  ),
  route(
    'shop-facility-search',
    '我的设施',
    () => require('../equipment/screens/registerScreens').ShopFacilitySearchScreen,
  ),
  route('select-facility', '选择设施', () => require('../repair/screens/selectScreens').SelectFacilityScreen),
  route(
    'facility-repair-search',
    '选择设施',
    () => require('../repair/screens/selectScreens').FacilityRepairSearchScreen,
  ),
  route('facility-repair', '设施维修', () => require('../repair/screens/repairScreens').FacilityRepairScreen),
  route(
    'facility-detail',
    '设施详情',
    () => require('../equipment/screens/FacilityDetailScreen').FacilityDetailScreen,
  ),
  headless(
    'estimated-detail',
    '预估单详情',
    () => require('../audits/screens/detailScreens').EstimateDetailScreen,
  ),
  route('contract-list', '联系人', () => require('../contacts/screens/ContactListScreen').ContactListScreen),
];
