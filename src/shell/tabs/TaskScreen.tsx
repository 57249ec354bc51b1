import { screens } from '../routes/screens';
import { type RoleChecks, useRoleChecks } from './useRoleChecks';

const screenOf = ({ isAuditor, isBrandStaff, isDisinfection }: RoleChecks) => {
  if (isAuditor) return screens.AuditorTask();
  if (isBrandStaff) return screens.SupervisorScheduleScreen();
  if (isDisinfection) return screens.DisinfectionTask();
  return screens.ShopTask();
};

export function TaskScreen() {
  const Screen = screenOf(useRoleChecks());
  return <Screen />;
}
