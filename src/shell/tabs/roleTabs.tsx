/*
 * Draws the Home and Task tabs, each with a screen that depends on the role. Both hand four screen
 * names to one shared component, which looks up the name for the current role and calls that entry
 * for its component.
 */
import { useRoleKinds } from '../roles/permissionHooks';
import { type ShellScreens, useShellScreens } from '../routes/shellScreens';

/**
 * Ties the names to the shell screens, so a misspelt one fails to compile.
 */
type ScreenName = keyof ShellScreens;

interface RoleTabProps {
  auditor: ScreenName;
  brandStaff: ScreenName;
  disinfection: ScreenName;
  others: ScreenName;
}

/** Shows each role a screen of its own. */
function RoleTab({ auditor, brandStaff, disinfection, others }: RoleTabProps) {
  const screens = useShellScreens();
  const { isAuditor, isBrandStaff, isDisinfection } = useRoleKinds();
  // Stays for a role of none of the three kinds. Where several apply, auditor goes before brand
  // staff, and brand staff before disinfection.
  let name = others;
  if (isAuditor) name = auditor;
  else if (isBrandStaff) name = brandStaff;
  else if (isDisinfection) name = disinfection;
  // Only this entry is called, so the screens of other roles are not loaded by this tab.
  const Screen = screens[name]();
  return <Screen />;
}

export const HomeScreen = () => (
  <RoleTab
    auditor="AuditorReport"
    brandStaff="SupervisorHome"
    disinfection="DisinfectionHome"
    others="ShopHome"
  />
);

export const TaskScreen = () => (
  <RoleTab
    auditor="AuditorTask"
    brandStaff="SupervisorScheduleScreen"
    disinfection="DisinfectionTask"
    others="ShopTask"
  />
);
