import { screens } from '../routes/screens';
import { type RoleChecks, useRoleChecks } from './useRoleChecks';

const screenOf = ({ isAuditor, isBrandStaff, isDisinfection }: RoleChecks) => {
  if (isAuditor) return screens.AuditorReport();
  if (isBrandStaff) return screens.SupervisorHome();
  if (isDisinfection) return screens.DisinfectionHome();
  return screens.ShopHome();
};

export function HomeScreen() {
  const Screen = screenOf(useRoleChecks());
  return <Screen />;
}
