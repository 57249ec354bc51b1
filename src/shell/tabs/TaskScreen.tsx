import { type ShellScreens, useShellScreens } from '../routes/shellScreens';
import { type RoleChecks, useRoleChecks } from './useRoleChecks';

const screenOf = (screens: ShellScreens, { isAuditor, isBrandStaff, isDisinfection }: RoleChecks) => {
  if (isAuditor) return screens.AuditorTask();
  if (isBrandStaff) return screens.SupervisorScheduleScreen();
  if (isDisinfection) return screens.DisinfectionTask();
  return screens.ShopTask();
};

export function TaskScreen() {
  const Screen = screenOf(useShellScreens(), useRoleChecks());
  return <Screen />;
}
