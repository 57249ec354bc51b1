import { type ShellScreens, useShellScreens } from '../routes/shellScreens';
import { type RoleChecks, useRoleChecks } from './useRoleChecks';

const screenOf = (screens: ShellScreens, { isAuditor, isBrandStaff, isDisinfection }: RoleChecks) => {
  if (isAuditor) return screens.AuditorReport();
  if (isBrandStaff) return screens.SupervisorHome();
  if (isDisinfection) return screens.DisinfectionHome();
  return screens.ShopHome();
};

export function HomeScreen() {
  const Screen = screenOf(useShellScreens(), useRoleChecks());
  return <Screen />;
}
