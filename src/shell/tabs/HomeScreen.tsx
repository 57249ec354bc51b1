/*
 * Chooses the home screen from the kinds of the current role and draws it. Only the chosen entry
 * of the shell screens is called for its component.
 */
import { useRoleKinds } from '../roles/permissionHooks';
import type { RoleKinds } from '../roles/roleKinds';
import { type ShellScreens, useShellScreens } from '../routes/shellScreens';

/**
 * The first kind that applies wins: an auditor who is also brand staff gets `AuditorReport`. With
 * none, it is `ShopHome`.
 */
const screenOf = (screens: ShellScreens, { isAuditor, isBrandStaff, isDisinfection }: RoleKinds) => {
  if (isAuditor) return screens.AuditorReport();
  if (isBrandStaff) return screens.SupervisorHome();
  if (isDisinfection) return screens.DisinfectionHome();
  return screens.ShopHome();
};

export function HomeScreen() {
  const Screen = screenOf(useShellScreens(), useRoleKinds());
  return <Screen />;
}
