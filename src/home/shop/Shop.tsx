/*
 * Puts the home of a shop together: a background image, the fixed header, and a column with the
 * takings, the announcements and a sheet of task and report blocks. It loads no figures itself;
 * the blocks fetch their own data and several of them draw nothing when they have none. Two flags
 * shape the page here, the privilege for the takings and the gray flag of the shop.
 */
import { Image, useWindowDimensions, View } from 'react-native';
import background from '@/assets/images/home/shop-background.png';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { useInsets } from '@/ui/hooks/useInsets';
import { HomeColumn } from '../shared/HomeColumn';
import { DiagnoseWeekReportCard } from './DiagnoseWeekReportCard';
import { DataBoard } from './dataBoard/DataBoard';
import { Entries } from './Entries';
import { FoodExpired } from './FoodExpired';
import { Header } from './Header';
import { NoticeTicker } from './NoticeTicker';
import { ReviewMessage } from './ReviewMessage';
import { CertificatesNotice, UnrectifiedShops } from './reminders';
import { RectificationTask, TodayTodo, TodoTask } from './todoBlocks';

const { HomePermissionEnum } = shopPermission;

/** The first screen of shop staff. */
export function Shop() {
  // The image reaches under the translucent status bar, so the content is moved down by this inset
  // to keep the header clear of it.
  const { top } = useInsets();
  const { height } = useWindowDimensions();
  // Adds a second weekly report below the usual one; the two differ in isGrayUser and so load
  // separately.
  const isGrayShop = useGray((state) => state.isGrayShop);
  // Without this privilege DataBoard is not mounted, so it neither loads the takings nor writes
  // them to the shared store. The sheet then begins higher and gets a larger minimum height: on a
  // window of 800 it is 680 instead of 488.
  const seesTakings = useAuth(({ currentPrivilege }) =>
    currentPrivilege.includes(HomePermissionEnum.营业数据),
  );
  return (
    <View className="flex-1 bg-page">
      <FocusStatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <Image source={background} className="absolute inset-0 size-full" resizeMode="cover" />
      <View className="flex-1" style={{ paddingTop: top }}>
        <Header />
        <HomeColumn>
          {seesTakings && <DataBoard />}
          <NoticeTicker />
          <View
            className="gap-3 rounded-t-2xl bg-page px-3 pt-3 pb-6"
            style={{ minHeight: height * (seesTakings ? 0.61 : 0.85) }}
          >
            <Entries />
            <CertificatesNotice />
            <UnrectifiedShops />
            <TodayTodo />
            <TodoTask />
            <DiagnoseWeekReportCard />
            {isGrayShop && <DiagnoseWeekReportCard isGrayUser />}
            <RectificationTask />
            <FoodExpired />
            <ReviewMessage />
          </View>
        </HomeColumn>
      </View>
    </View>
  );
}
