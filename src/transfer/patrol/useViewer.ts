import { useState } from 'react';
import { usePermission } from '@/shell/roles/permissionHooks';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { usePrivilege } from '@/shell/stores/usePrivilege';
import type { TransferApplyForTabKeys } from '../transferStates';
import type { ApplicationViewer } from './decisions';

const codes = supervisorPermission.HomePermissionEnum;

/** The user, as the rules of decisions see them. */
export function useViewer(tabKey?: TransferApplyForTabKeys): ApplicationViewer {
  const userId = useAuth((state) => state.user?.shUserId);
  const canCheck = useAuth((state) => !!state.currentPrivilege?.includes(codes.派发转办审核));
  const roles = usePrivilege((state) => state.roleInfoList);
  return { tabKey, userId, canCheck, roleIds: roles.map(({ roleId }) => roleId) };
}

/** Whether the user may name inspectors from outside, as it was when the screen opened. */
export function usePermissionOutTransfer() {
  const { checkPermission } = usePermission();
  const [rights] = useState(() => ({
    hasDiagnosisPermissionOutTransfer: checkPermission(codes.任务转办申请_诊断任务权限外转派),
    hasInspectionPermissionOutTransfer: checkPermission(codes.任务转办申请_到店巡检权限外转派),
  }));
  return rights;
}
