import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import type { RoleInfo } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';

/** The lower, the sooner a role becomes the one in which the user starts. */
const rank = ({ roleCategory, roleName }: RoleInfo) => {
  if (roleCategory === '1') return 0;
  if (roleCategory === '2') return roleName === '店长' ? 1 : roleName === '店助' ? 2 : 3;
  return roleCategory === '3' ? 4 : -1;
};

/** Applies a reply with the user's roles and shops, and returns the roles that this app knows. */
export const initUserRole = ({ roleList, shopInfoList, user }: RoleReply) => {
  const roles = (roleList ?? []).filter(({ roleCategory }) => [1, 2, 3].includes(Number(roleCategory)));
  const [first] = [...roles].sort((one, other) => rank(one) - rank(other));
  const auth = useAuth.getState();
  auth.setCurrentRoleList(roles);
  auth.setUser({ fUser: user });
  if (first) auth.setCurrentRole(first);
  auth.setCurrentShopInfo(shopInfoList?.[0]);
  usePrivilege.getState().setRoleInfoList(roles);
  return roles;
};

/** Applies a reply with the user's privileges to the current role. */
export const initUserPrivilege = ({ privilegeList }: PrivilegeReply) => {
  const { currentRole, currentRoleList, setCurrentPrivilege, setLogined } = useAuth.getState();
  if (!privilegeList?.length) return setLogined('noPrivilege');
  usePrivilege.getState().setPrincipalPrivilegeList(privilegeList);
  // Roles may name their category by a number, privileges do not.
  const category = String(currentRole?.roleCategory);
  const items = privilegeList
    .filter(({ roleCategory }) => currentRoleList.length > 0 && roleCategory === category)
    .flatMap(({ principalPrivilegeList }) => principalPrivilegeList ?? []);
  if (currentRoleList.length > 0 && items.length === 0) return setLogined('noPrivilege');
  setCurrentPrivilege(items.map(({ url }) => url));
  setLogined('login');
};

const getPermissionList = () => useAuth.getState().currentPrivilege ?? [];

const holdsAny = (codes: string[]) => codes.some((code) => getPermissionList().includes(code));

const checkPermission = (code: string | string[], toast = false) => {
  if (!code.length) return false;
  const held = holdsAny([code].flat());
  if (!held && toast) showToast({ title: '用户暂无权限', icon: 'none', position: 'bottom', duration: 2000 });
  return held;
};

const permission = {
  initUserRole,
  initUserPrivilege,
  getRoleList: () => useAuth.getState().currentRoleList ?? [],
  getCurrentRole: () => useAuth.getState().currentRole,
  getPermissionList,
  getCurrentPermission: getPermissionList,
  /** Whether one of the codes is held; `toast` asks to tell the user when none is. */
  checkPermission,
  checkPagePermission: holdsAny,
  checkPartPermission: holdsAny,
};

/** Roles and rights as they are when asked. It uses no hooks itself and may be called anywhere. */
export const usePermission = () => permission;

/** Gives the user the codes of a role's category out of the last privilege reply. */
export const switchUserRole = (role?: RoleInfo) => {
  const { setCurrentPrivilege, setLogined } = useAuth.getState();
  if (!role) {
    setCurrentPrivilege([]);
    return false;
  }
  const entry = usePrivilege
    .getState()
    .principalPrivilegeList.find(({ roleCategory }) => Number(roleCategory) === Number(role.roleCategory));
  const codes = (entry?.principalPrivilegeList ?? []).map(({ url }) => url);
  if (codes.length) setCurrentPrivilege(codes);
  else setLogined('noPrivilege');
};

export const useCheckCompanyMember = () =>
  useAuth(({ currentRole }) => ['1', 'CORP'].includes(currentRole?.roleCategory ?? ''));

export const useDisinfectionPermission = () =>
  useAuth(
    ({ currentRole }) =>
      ['3', 'DISINFECTION'].includes(currentRole?.roleCategory ?? '') &&
      !!currentRole?.roleName?.includes('消杀'),
  );

export const useSecondAuditPermission = () =>
  useAuth(({ currentRole }) => currentRole?.roleCategory === '3' && !!currentRole.roleName?.includes('二方'));
