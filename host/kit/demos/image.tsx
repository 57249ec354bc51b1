/*
 * Shows the image component with each corner radius, then without a source, with a source meant to
 * fail, and with a custom error slot.
 */
import { ScrollView, View } from 'react-native';
import noPermission from '@/assets/images/no-permission.png';
import { Image, VortaImage } from '@/ui/components/image/Image';
import { Text } from '@/ui/components/text/Text';
import { kitApp } from '@/ui/kitApp';
import type { Demo } from '..';

/**
 * The const assertion keeps the literal names, so each one fits the radius prop instead of
 * widening to string.
 */
const radii = ['base', 'small', 'media', 'large', 'full'] as const;

export const demo: Demo = {
  title: '图片 Image',
  // The last image is drawn only when kitApp() answers 'vorta'; otherwise the expression is false,
  // and React draws nothing for it.
  draw: () => (
    <ScrollView contentContainerClassName="gap-6 p-4">
      <View className="flex-row gap-3">
        {radii.map((radius) => (
          <Image key={radius} radius={radius} source={noPermission} className="size-16 bg-primary/20" />
        ))}
      </View>
      <View className="flex-row gap-3">
        <Image className="size-20" />
        <Image className="size-20" source={{ uri: '/api/missing.png' }} radius="large" />
        <Image
          className="size-20"
          source={{ uri: '/api/missing.png' }}
          slotError={<Text size="xs">已过期</Text>}
        />
        {kitApp() === 'vorta' && (
          <VortaImage className="size-20 bg-muted" source={noPermission} resizeMode="contain" preview />
        )}
      </View>
    </ScrollView>
  ),
};
