/*
 * Shows the picture whose address came with the route, or an empty notice when there is none. The
 * frame is as wide as the window and 80% as high, 640 of 800 for example.
 */
import { useWindowDimensions, View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Empty } from '@/ui/components/empty/Empty';
import { Image } from '@/ui/components/image/Image';

/** Shows how a photo has to look. */
export function LicenseExample() {
  const { url } = useScreenParams<'CertificationExample'>();
  const { width, height } = useWindowDimensions();
  if (!url) return <Empty className="flex-1 justify-start bg-white" text="暂无数据" />;
  return (
    <View className="flex-1 justify-center bg-white">
      <View style={{ width, height: height * 0.8 }}>
        <Image className="size-full" source={{ uri: url }} />
      </View>
    </View>
  );
}
