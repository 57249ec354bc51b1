import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { NotFoundScreen } from '../guard/NotFoundScreen';
import { holdsAny, useRoleKinds } from '../roles/permissionHooks';
import { PlaceholderScreen } from '../routes/PlaceholderScreen';

export function CollegeScreen() {
  const { isThirdParty } = useRoleKinds();
  if (isThirdParty && !holdsAny(['$app$disinfection$data'])) return <NotFoundScreen />;
  return (
    <>
      <FocusStatusBar backgroundColor="#F6F6F6" barStyle="dark-content" />
      <PlaceholderScreen />
    </>
  );
}
