import { View } from 'react-native';
import { VortaImage } from '@/ui/components/image/Image';
import { Text } from '@/ui/components/text/Text';

/** The large picture above the facts of an asset. */
export const AssetPicture = ({ pic, inWarranty }: { pic?: string; inWarranty?: boolean }) => (
  <View className="items-center py-4">
    <View className="overflow-hidden rounded-lg">
      <VortaImage source={pic} showLoading={!!pic} className="size-40 bg-muted" />
      {inWarranty && (
        <View className="absolute inset-x-0 bottom-0 items-center bg-primary py-0.5">
          <Text className="text-xs text-white">质保中</Text>
        </View>
      )}
    </View>
  </View>
);
