/*
 * Chooses the task screen from the kinds of the current role and draws it. Only the chosen entry
 * of the shell screens is called for its component.
 */
import { useRoleKinds } from '../roles/permissionHooks';
import type { RoleKinds } from '../roles/roleKinds';
import { type ShellScreens, useShellScreens } from '../routes/shellScreens';

/**
 * The first kind that applies wins: an auditor who is also brand staff gets `AuditorTask`. With
 * none, it is `ShopTask`.
 */
const screenOf = (screens: ShellScreens, { isAuditor, isBrandStaff, isDisinfection }: RoleKinds) => {
  if (isAuditor) return screens.AuditorTask();
  if (isBrandStaff) return screens.SupervisorScheduleScreen();
  if (isDisinfection) return screens.DisinfectionTask();
  return screens.ShopTask();
};

export function TaskScreen() {
  const Screen = screenOf(useShellScreens(), useRoleKinds());
  return <Screen />;
}
