/*
 * Draws one row with a folder picture, a name and a time, the whole of which can be pressed.
 */
import { Image, Pressable, View } from 'react-native';
import folder from '@/assets/images/folder.png';
import { Text } from '@/ui/components/text/Text';

interface ShopMediaListItemProps {
  name: string;
  /**
   * Shown as it is given, so the caller does the formatting.
   */
  time: string;
  /**
   * Gets the same name that the row shows, so one handler can serve all rows.
   */
  onPress: (name: string) => void;
}

/** The folder of one shop. */
export const ShopMediaListItem = ({ name, time, onPress }: ShopMediaListItemProps) => (
  <Pressable
    role="button"
    className="w-full flex-row items-center gap-3 pl-4 active:bg-black/5"
    onPress={() => onPress(name)}
  >
    <Image source={folder} style={{ width: 56, height: 48 }} />
    <View className="flex-1 gap-1 border-b border-track py-4 pr-4">
      <Text className="text-lg font-medium">{name}</Text>
      <Text className="text-sm text-muted-foreground">{time}</Text>
    </View>
  </Pressable>
);
