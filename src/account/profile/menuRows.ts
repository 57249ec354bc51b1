import { kindsOf } from '@/shell/roles/roleKinds';
import {
  CommonRouterTable,
  DisinfectionRouterTable,
  type RouteName,
  ShopRouterTable,
} from '@/shell/routes/names';
import type { RoleInfo } from '@/shell/stores/types';

export interface MenuRow {
  name: string;
  /** Opens a screen, looks for a new version or clears the cache. */
  type: 'router' | 'update' | 'clear';
  path?: RouteName;
  params?: object;
  /** What stands before the arrow. */
  extra?: 'version' | 'licenses' | 'face';
}

const open = (name: string, path: RouteName, params?: object): MenuRow => ({
  name,
  type: 'router',
  path,
  params,
});

const { TaskRectification, LibraryShopList, License } = ShopRouterTable;
const { ShopSelected, ShopSelection, Organization, FaceManage, ChangePassword, ProblemFeedback } =
  CommonRouterTable;

const jurisdiction = open('管辖区域', DisinfectionRouterTable.Jurisdiction);

const rowsOf = (role?: RoleInfo, hasFaceCheck?: boolean): MenuRow[] => {
  const { isBrandStaff, isShopStaff, isThirdParty, isAuditor } = kindsOf(role);
  if (isBrandStaff) {
    return [
      open('图库管理', LibraryShopList),
      open('视频监控', ShopSelected),
      open('组织架构', Organization),
      open('问题整改追踪', TaskRectification, { roleCategory: 'CORP' }),
      ...(hasFaceCheck ? [{ ...open('人脸管理', FaceManage), extra: 'face' as const }] : []),
    ];
  }
  if (isShopStaff) {
    return [
      open('门店', ShopSelection),
      open('图库管理', LibraryShopList),
      { ...open('证照管理', License), extra: 'licenses' },
      open('组织架构', Organization),
    ];
  }
  if (isAuditor) return [jurisdiction];
  if (!isThirdParty) return [];
  return [
    jurisdiction,
    open('问题整改追踪', DisinfectionRouterTable.RectificationFeedBack, { type: 'allIssue' }),
  ];
};

/** What the profile offers in a role. */
export const menuRowsOf = (role?: RoleInfo, hasFaceCheck?: boolean): MenuRow[] => [
  ...rowsOf(role, hasFaceCheck),
  open('修改密码', ChangePassword),
  { name: '检查更新', type: 'update', extra: 'version' },
  open('问题反馈', ProblemFeedback),
  { name: '清除缓存', type: 'clear' },
];
