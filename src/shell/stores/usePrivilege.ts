import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';
import type { PrivilegeInfo, RoleInfo } from './types';

interface PrivilegeState {
  roleInfoList: RoleInfo[];
  /** The last privilege reply, with the codes of every role category of the user. */
  principalPrivilegeList: PrivilegeInfo[];
  setRoleInfoList(roles: RoleInfo[]): void;
  setPrincipalPrivilegeList(privileges: PrivilegeInfo[]): void;
}

export const usePrivilege = create<PrivilegeState>()((set) => ({
  roleInfoList: [],
  principalPrivilegeList: [],
  setRoleInfoList: (roleInfoList) => set({ roleInfoList }),
  setPrincipalPrivilegeList: (principalPrivilegeList) => set({ principalPrivilegeList }),
}));
emptyAtLoginEnd(usePrivilege);
