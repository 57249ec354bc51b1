/*
 * Shows a shop's food safety handbook as a grid of tiles with a link below it. A press on a tile
 * opens a picture or goes to the oil records, and the link opens a PDF. The two exported screens
 * draw the same Handbook under the same permission code and differ in the route of the oil
 * records.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, View } from 'react-native';
import { settings } from '@/platform/settings';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { previewImage, previewPdf } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { LinearGradientTitle } from './LinearGradientTitle';

interface HandbookProps {
  /** Where the records of the fryers' oil are. */
  oilRoute: 'OilRecordList' | 'OilRecordListStrategy';
}

/**
 * Without onPress a tile is a plain entry: it cannot be pressed, its label is grey and it has no
 * icon. Two tiles of 48% share a row and leave 4% between them, so five tiles make three rows.
 */
const Tile = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <Pressable
    role="button"
    disabled={!onPress}
    className="min-h-16 w-[48%] flex-row items-center justify-between gap-2 rounded-lg bg-panel px-3 py-3 active:opacity-60"
    onPress={onPress}
  >
    <Text className={cn('shrink text-sm', !onPress && 'text-placeholder')}>{label}</Text>
    {onPress && <Icon name="report-center" className="size-4 fill-denim" />}
  </Pressable>
);

/** The documents with which a shop keeps its food safe. */
function Handbook({ oilRoute }: HandbookProps) {
  const navigation = useNavigation();
  // The picture and the PDF share this one run; the way to the oil records does not go through it.
  const { run } = useRunOnce();
  const showDuties = () => run(() => previewImage({ url: settings.FOOD_SAFETY_DUTY_IMAGE_URL }));
  const showHandbook = () => run(() => previewPdf({ url: settings.FOOD_SAFETY_HANDBOOK_PDF_URL }));
  return (
    <ScrollView className="flex-1 bg-page" contentContainerClassName="gap-3 py-3">
      <View className="bg-white pb-4">
        <LinearGradientTitle title="食品安全手册" />
        <View className="flex-row flex-wrap justify-between gap-y-3 px-4 pt-4">
          <Tile label="餐厅食品安全管理架构" />
          <Tile label="餐厅各岗位食品安全职责" onPress={showDuties} />
          <Tile label="餐厅每日效期检查记录表" />
          <Tile label="餐厅每日测油换油记录表" onPress={() => navigation.navigate(oilRoute)} />
          <Tile label="主体责任风险管控清单（日、周）" />
        </View>
      </View>
      <View className="bg-white">
        <LinearGradientTitle
          title="食品安全手册"
          extra={
            <Pressable
              role="link"
              hitSlop={12}
              className="flex-row items-center gap-1 active:opacity-60"
              onPress={showHandbook}
            >
              <Text className="text-sm text-muted-foreground">点击查看</Text>
              <Icon name="arrowRight" className="size-3 fill-muted-foreground" />
            </Pressable>
          }
        />
      </View>
    </ScrollView>
  );
}

const code = shopPermission.HomePermissionEnum.食安档案_食安手册;

/**
 * Wrapped once, when the module loads. Wrapping during a render would make a new component type
 * each time, and React would mount the screen anew.
 */
export const FoodSystemManual = WrapAuthorization(() => <Handbook oilRoute="OilRecordList" />, code, true);

/** With the records of the task service. */
export const FoodSafetyHandbookStrategyIndex = WrapAuthorization(
  () => <Handbook oilRoute="OilRecordListStrategy" />,
  code,
  true,
);
