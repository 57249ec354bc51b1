import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import type { RoleInfo } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { kindsOf } from './roleKinds';
import { codesOf, firstRole, knownRoles } from './standing';

/** Applies a reply with the user's roles and shops, and returns the roles that this app knows. */
export const initUserRole = (reply: RoleReply) => {
  const roles = knownRoles(reply);
  const first = firstRole(roles);
  const auth = useAuth.getState();
  auth.setCurrentRoleList(roles);
  auth.setUser({ fUser: reply.user });
  if (first) auth.setCurrentRole(first);
  auth.setCurrentShopInfo(reply.shopInfoList?.[0]);
  usePrivilege.getState().setRoleInfoList(roles);
  return roles;
};

/** Applies a reply with the user's privileges to the current role. */
export const initUserPrivilege = ({ privilegeList }: PrivilegeReply) => {
  const { currentRole, currentRoleList, setCurrentPrivilege, setLogined } = useAuth.getState();
  if (!privilegeList?.length) return setLogined('noPrivilege');
  usePrivilege.getState().setPrincipalPrivilegeList(privilegeList);
  const hasRoles = currentRoleList.length > 0;
  const codes = hasRoles ? codesOf({ privilegeList }, currentRole) : [];
  if (hasRoles && !codes.length) return setLogined('noPrivilege');
  setCurrentPrivilege(codes);
  setLogined('login');
};

const getPermissionList = () => useAuth.getState().currentPrivilege;

export const holdsAny = (codes: string[]) => codes.some((code) => getPermissionList().includes(code));

export const checkPermission = (code: string | string[], toast = false) => {
  if (!code.length) return false;
  const held = holdsAny([code].flat());
  if (!held && toast) showToast({ title: '用户暂无权限', icon: 'none', position: 'bottom', duration: 2000 });
  return held;
};

const permission = {
  initUserRole,
  initUserPrivilege,
  getRoleList: () => useAuth.getState().currentRoleList,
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

export const useRoleKinds = () => kindsOf(useAuth(({ currentRole }) => currentRole));

export const useCheckCompanyMember = () => useAuth(({ currentRole }) => kindsOf(currentRole).isBrandStaff);

export const useDisinfectionPermission = () =>
  useAuth(({ currentRole }) => kindsOf(currentRole).isDisinfection);

export const useSecondAuditPermission = () => useAuth(({ currentRole }) => kindsOf(currentRole).isAuditor);
