import { View } from 'react-native';
import { soundText } from '@/http/sound';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

/** Says who handles what the form sends. */
export const HandlerRow = ({ name }: { name?: string }) => (
  <View className="min-h-12 flex-row items-center gap-2 bg-white px-4">
    <Icon name="account" className="size-5" />
    <Text className="text-sm">处理人</Text>
    <Text className="ml-auto text-sm text-label">{soundText(name)}</Text>
  </View>
);
