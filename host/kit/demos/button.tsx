/*
 * Lays out both button components and both separators for comparison by eye. The buttons are
 * generated from lists of variant and size names, each labelled with the name it was given, and
 * none has a press handler.
 */
import { ScrollView, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { LibraryButton } from '@/ui/components/button/LibraryButton';
import { LibrarySeparator } from '@/ui/components/separator/LibrarySeparator';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * Without "as const" the entries would widen to string and no longer fit the props they are passed
 * to.
 */
const variants = ['default', 'destructive', 'outline', 'secondary', 'ghost', 'link'] as const;
const sizes = ['default', 'sm', 'lg', 'icon'] as const;
/**
 * Kept apart from the sizes above because this button is also drawn in xs, which the other list
 * does not have.
 */
const librarySizes = ['default', 'sm', 'xs', 'lg', 'icon'] as const;

export const demo: Demo = {
  title: '按钮与分割线 Button, Separator',
  // A button of size icon gets a plus sign in place of its name. The last row has a fixed height,
  // so the vertical separators stand in a row whose height does not hang on its texts.
  draw: () => (
    <ScrollView contentContainerClassName="gap-3 p-4">
      <View className="flex-row flex-wrap gap-2">
        {variants.map((variant) => (
          <Button key={variant} variant={variant}>
            <Text>{variant}</Text>
          </Button>
        ))}
        <Button disabled>
          <Text>不可用</Text>
        </Button>
      </View>
      <View className="flex-row flex-wrap items-center gap-2">
        {sizes.map((size) => (
          <Button key={size} size={size}>
            <Text>{size === 'icon' ? '+' : size}</Text>
          </Button>
        ))}
      </View>
      <Separator />
      <Text>组件库 Button</Text>
      <View className="flex-row flex-wrap items-center gap-2">
        {librarySizes.map((size) => (
          <LibraryButton key={size} size={size} variant="outline">
            <Text>{size === 'icon' ? '+' : size}</Text>
          </LibraryButton>
        ))}
        <LibraryButton disabled>
          <Text>不可用</Text>
        </LibraryButton>
      </View>
      <LibrarySeparator />
      <View className="h-10 flex-row items-center gap-3">
        <Text>左</Text>
        <Separator orientation="vertical" />
        <Text>中</Text>
        <LibrarySeparator orientation="vertical" />
        <Text>右</Text>
      </View>
    </ScrollView>
  ),
};
