/*
 * Draws a fixed notice with a picture in place of content, and sets the status bar to match the
 * page while doing so. A third party without the required privilege code gets the not-found screen
 * instead.
 */
import { Image, View } from 'react-native';
import college from '@/assets/images/college.png';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { Text } from '@/ui/components/text/Text';
import { NotFoundScreen } from '../guard/NotFoundScreen';
import { holdsAny, useRoleKinds } from '../roles/permissionHooks';

/** Tells that this part of the app is still being built. */
export function CollegeScreen() {
  const { isThirdParty } = useRoleKinds();
  // The code is asked of third parties alone; for other roles the condition ends at `isThirdParty`
  // and the notice is shown.
  if (isThirdParty && !holdsAny(['$app$disinfection$data'])) return <NotFoundScreen />;
  return (
    <View className="flex-1 items-center justify-center gap-4 bg-page">
      <FocusStatusBar backgroundColor="#F6F6F6" barStyle="dark-content" />
      <Image source={college} style={{ width: 240, height: 158 }} resizeMode="contain" />
      <Text className="w-40 px-1 text-center text-sm text-muted-foreground">
        此部分内容还在完善中 暂未开放敬请期待
      </Text>
    </View>
  );
}
