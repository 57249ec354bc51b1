import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';

/** The head of a block; its children stand at the right end. */
export const BlockTitle = ({ icon, title, children }: PropsWithChildren<{ icon: string; title: string }>) => (
  <View className="min-h-10 flex-row flex-wrap content-center items-center gap-1.5">
    <AppIcon name={icon} className="size-5 fill-primary" />
    <Text className="font-semibold">{title}</Text>
    <View className="grow items-end justify-center">{children}</View>
  </View>
);
