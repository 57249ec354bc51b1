/*
 * Draws the grid of shortcuts on the shop's home. useEntries builds the list anew on each render
 * from the user's permissions and the shop's gray flag, and Entries draws one Kong for each item.
 * A press reports the title first and then runs the entry's own handler, which navigates directly,
 * checks a permission before it does, or starts the repair flow.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, Pressable, View } from 'react-native';
import all from '@/assets/images/home/all.png';
import board from '@/assets/images/home/board.png';
import cargo from '@/assets/images/home/cargo.png';
import finance from '@/assets/images/home/finance.png';
import interview from '@/assets/images/home/interview.png';
import manual from '@/assets/images/home/manual.png';
import project from '@/assets/images/home/project.png';
import takeawaySpread from '@/assets/images/home/takeaway-spread.png';
import team from '@/assets/images/home/team.png';
import video from '@/assets/images/home/video.png';
import { usePermission } from '@/shell/roles/permissionHooks';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { useGray } from '@/shell/stores/useGray';
import { useAbilityReport } from '@/shell/useAbilityReport';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useRepairEntry } from './useRepairEntry';

const { HomePermissionEnum, DataViewBoardEnums } = shopPermission;

/**
 * The title is also the React key and the name sent to the usage log, so two entries must not
 * share one.
 */
interface Entry {
  title: string;
  image: ImageSourcePropType;
  /** An entry without it is still to come. */
  onPress?: () => void;
}

/**
 * A fifth of the width each makes rows of five: the ten standing entries fill two rows, and the
 * extra one of a gray shop begins a third. An entry without onPress is faded and takes no press,
 * so it is not reported either.
 */
function Kong({ item: { title, image, onPress } }: { item: Entry }) {
  const reportAbility = useAbilityReport();
  return (
    <Pressable
      role="button"
      disabled={!onPress}
      className={cn('w-1/5 items-center gap-1.5 py-2', onPress ? 'active:opacity-60' : 'opacity-40')}
      onPress={() => {
        // Reported before the handler runs, so a tap that the permission check then turns down is
        // still counted.
        reportAbility(title);
        onPress?.();
      }}
    >
      <Image source={image} className="size-10" />
      <Text className="text-center text-xs text-label">{title}</Text>
    </Pressable>
  );
}

const useEntries = (): Entry[] => {
  const navigation = useNavigation();
  const isGrayShop = useGray((state) => state.isGrayShop);
  const { checkPermission } = usePermission();
  const openRepair = useRepairEntry();

  /** Tells a user without the privilege so. */
  const guarded = (code: string | string[], open: () => void) => () => {
    // The check runs at the press, not while the list is built, so an entry stays visible and
    // pressable for users who lack the privilege.
    if (checkPermission(code, true)) open();
  };
  // Returns a handler instead of navigating, so that it can be given to guarded or to onPress as
  // it is.
  const page = (url: string) => () => navigation.navigate('WebView', { url });

  return [
    { title: '数据看板', image: board, onPress: guarded(DataViewBoardEnums, page('/boards/select')) },
    {
      title: '视频监控',
      image: video,
      onPress: guarded(HomePermissionEnum.视频监控, () => navigation.navigate('ShopSelected')),
    },
    { title: '招聘管理', image: interview, onPress: guarded(HomePermissionEnum.招聘管理, page('/recruit')) },
    { title: '食安档案', image: manual, onPress: () => navigation.navigate('FoodSafeArchives') },
    ...(isGrayShop
      ? [
          {
            title: '食安档案（新）',
            image: manual,
            // Stands next to the older archive entry instead of replacing it; both use the same
            // image and differ in title and target.
            onPress: () => navigation.navigate('FoodSafeArchivesStrategy'),
          },
        ]
      : []),
    {
      title: '货物管理',
      image: cargo,
      onPress: guarded(HomePermissionEnum.货物管理, () => navigation.navigate('ERPEntry')),
    },
    { title: '门店报修', image: project, onPress: openRepair },
    {
      title: '外卖推广',
      image: takeawaySpread,
      onPress: guarded(HomePermissionEnum.外卖推广, page('/flow/index')),
    },
    { title: '财务管理', image: finance },
    { title: '团队管理', image: team },
    { title: '全部功能', image: all },
  ];
};

/** The ways into what the home does not show itself. */
export const Entries = () => (
  <View className="flex-row flex-wrap rounded-xl bg-white py-1">
    {useEntries().map((item) => (
      <Kong key={item.title} item={item} />
    ))}
  </View>
);
