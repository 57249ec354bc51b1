import { Pressable, View } from 'react-native';
import { VortaEllipsis } from '../ellipsis/VortaEllipsis';
import { VortaImage } from '../image/Image';
import { CornerBadge } from './CornerBadge';

export interface DeviceItemProps {
  pic?: string;
  name?: string;
  /** Such as "质保中"; an empty text draws no badge. */
  badgeTitle?: string;
  onPress?: () => void;
}

/** A device or facility as a tile, which fills its cell. */
export const DeviceItem = ({ pic, name, badgeTitle, onPress }: DeviceItemProps) => (
  <Pressable
    role="button"
    className="size-full flex-row items-center gap-2 rounded-lg bg-muted p-2 active:opacity-80"
    onPress={onPress}
  >
    {!!badgeTitle && <CornerBadge title={badgeTitle} />}
    {/* The picture would take the press for itself. */}
    <View pointerEvents="none">
      <VortaImage source={pic} showLoading={!!pic} resizeMode="stretch" radius="large" className="size-10" />
    </View>
    <View className="flex-1">
      <VortaEllipsis content={name} rows={2} direction="end" className="text-sm" />
    </View>
  </Pressable>
);
