/*
 * Checks the home privilege and then stacks the blocks of the supervisor's first screen in one
 * column. The blocks get no data from here: those that need some fetch it themselves, and several
 * render nothing while there is nothing to show. The gray flag adds a second weekly report and the
 * transfer block; the first report stays for those users too.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useGetApproveTaskCount } from '@/account/face/faceApi';
import { NotFoundScreen } from '@/shell/guard/NotFoundScreen';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { HomeColumn } from '../shared/HomeColumn';
import { ShortcutButton } from '../shared/ShortcutButton';
import { FoodSafeWork } from './FoodSafeWork';
import { Header } from './Header';
import { Kong } from './Kong';
import { ReviewMessage } from './ReviewMessage';
import { CertificatesNotice, UnrectifiedShops } from './reminders';
import { TodayTask } from './TodayTask';
import { TransferCollectionStrategy } from './TransferCollectionStrategy';
import { WeeklyReport } from './WeeklyReport';

/** Face changes of employees that wait for the user. */
function FaceApprovals() {
  const navigation = useNavigation();
  const approvals = useGetApproveTaskCount();
  useRefetchOnFocus(approvals);
  // Covers both a count that has not come yet and a count of 0, so the button appears only with
  // something to approve.
  if (!approvals.data) return null;
  return (
    <ShortcutButton
      label="人脸审核待办"
      count={approvals.data}
      onPress={() => navigation.navigate('FaceApproval')}
    />
  );
}

/** The first screen of brand staff. */
export function Home() {
  const isGrayUser = useGray((state) => state.isGrayUser);
  // The selector returns a boolean, so other changes in the auth store do not render the screen
  // again.
  const isPermitted = useAuth(({ currentPrivilege }) => currentPrivilege.includes('$app$supervisor$home'));
  // Returning here keeps the blocks from mounting, so none of their queries start for a user
  // without the privilege. The hooks stay above it because they must run on every render.
  if (!isPermitted) return <NotFoundScreen logout />;
  return (
    <View className="flex-1 bg-cloud">
      <FocusStatusBar translucent backgroundColor="#f7f9fc" barStyle="dark-content" />
      <HomeColumn contentContainerClassName="gap-3 px-3 pt-2 pb-6">
        <Kong />
        <Header />
        <CertificatesNotice />
        <UnrectifiedShops />
        <TodayTask />
        <WeeklyReport />
        {isGrayUser && <WeeklyReport isGrayUser />}
        <FaceApprovals />
        <FoodSafeWork />
        {isGrayUser && <TransferCollectionStrategy />}
        <ReviewMessage />
      </HomeColumn>
    </View>
  );
}
