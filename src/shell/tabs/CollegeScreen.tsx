import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { NotFoundScreen } from '../guard/NotFoundScreen';
import { usePermission } from '../roles/permissionHooks';
import { PlaceholderScreen } from '../routes/PlaceholderScreen';
import { useAuth } from '../stores/useAuth';

export function CollegeScreen() {
  const category = useAuth((state) => state.currentRole?.roleCategory);
  const { checkPagePermission } = usePermission();
  if (category === '3' && !checkPagePermission(['$app$disinfection$data'])) return <NotFoundScreen />;
  return (
    <>
      <FocusStatusBar backgroundColor="#F6F6F6" barStyle="dark-content" />
      <PlaceholderScreen />
    </>
  );
}
