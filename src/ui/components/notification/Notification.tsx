/*
 * Puts a label or an icon before a vertical carousel that moves through the notices by itself and
 * starts over at the end. With two or more notices the second one is shown first; a single one
 * starts at index 0, the only place there is. The `id` is the React key, so it has to be unique
 * within `data`.
 */
import { TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { AppIcon } from '../appIcon/AppIcon';
import { Carousel } from '../carousel/Carousel';
import { Text } from '../text/Text';

export interface NotificationProps<Notice> {
  data: readonly Notice[];
  /**
   * Gets the whole notice that was tapped; without it a tap does nothing.
   */
  onPress?: (notice: Notice) => void;
  /** Draws an icon in place of the label. */
  showIcon?: boolean;
  /** Leaves out label and icon. */
  isOnlyShowText?: boolean;
  /** Of a notice's line; longer ones end in dots. */
  textWidth?: number;
}

/** One line of notices that follow one another. */
export function Notification<Notice extends { id: string | number; title: string }>({
  data,
  onPress,
  showIcon,
  isOnlyShowText,
  textWidth,
}: NotificationProps<Notice>) {
  // Read before the early return, because hooks must run in the same order on each render, also
  // when `data` goes from empty to filled. Without `textWidth` the line takes three quarters of
  // the window: 300 of 400.
  const { width } = useWindowDimensions();
  if (!data.length) return null;
  return (
    <View className="flex-row items-center gap-1.5">
      {!isOnlyShowText &&
        (showIcon ? (
          <AppIcon name="notification" className="size-5 fill-primary" />
        ) : (
          <Text size="sm" className="text-primary">
            公告
          </Text>
        ))}
      <Carousel
        vertical
        autoplay
        infinite
        selectedIndex={data.length < 2 ? 0 : 1}
        width={textWidth ?? width * 0.75}
        height={20}
      >
        {data.map((notice) => (
          <TouchableOpacity
            key={notice.id}
            activeOpacity={0.8}
            className="h-[25px] justify-center"
            onPress={() => onPress?.(notice)}
          >
            <Text size="sm" numberOfLines={1}>
              {notice.title}
            </Text>
          </TouchableOpacity>
        ))}
      </Carousel>
    </View>
  );
}
