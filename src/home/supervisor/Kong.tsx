/*
 * Draws a row of four entry tiles from a fixed list. A tile with a `url` opens it in the WebView;
 * one without is dimmed and marked as disabled for assistive technology.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { useAbilityReport } from '@/shell/useAbilityReport';
import { cn } from '@/ui/cn';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';

/** Those without a page are still to come. */
const tiles: { title: string; icon: string; url?: string }[] = [
  { title: '数据', icon: 'datas', url: '/boards/select' },
  { title: '货物管理', icon: 'goods' },
  { title: '门店档案', icon: 'store-profile' },
  { title: '人员管理', icon: 'personnel' },
];

/** The entries at the top of the home. */
export function Kong() {
  const navigation = useNavigation();
  // The row comes first in the home's column and the status bar there is translucent, so the top
  // inset is added as a margin to keep the tiles below it.
  const { top } = useInsets();
  const reportAbility = useAbilityReport();
  // Each tile is a quarter of the width, which the four entries fill exactly; a fifth would need
  // another width.
  return (
    <View className="flex-row rounded-xl bg-white py-2" style={{ marginTop: top }}>
      {tiles.map(({ title, icon, url }) => (
        <Pressable
          key={title}
          role="button"
          aria-disabled={!url}
          className={cn('w-1/4 items-center gap-1.5 py-2', url ? 'active:opacity-60' : 'opacity-40')}
          onPress={() => {
            // Reported before the check for a page, so a press on "货物管理" is reported although it
            // leads nowhere.
            reportAbility(title);
            if (url) navigation.navigate('WebView', { url });
          }}
        >
          <AppIcon name={icon} className="size-7 fill-primary" />
          <Text className="text-sm">{title}</Text>
        </Pressable>
      ))}
    </View>
  );
}
