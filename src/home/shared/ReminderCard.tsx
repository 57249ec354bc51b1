import type { PropsWithChildren } from 'react';
import { Pressable, View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { useShieldAtChange } from '@/ui/components/overlay/PressShield';
import { Text } from '@/ui/components/text/Text';

interface ReminderCardProps {
  title: string;
  onClose: () => void;
  /** The button that leads to where the matter can be put right. */
  action?: { label: string; onPress: () => void };
}

/** Something that must not be forgotten. */
export function ReminderCard({ title, onClose, action, children }: PropsWithChildren<ReminderCardProps>) {
  // Closed, it leaves its place to the next one, which has still to be read.
  useShieldAtChange(true);
  return (
    <View className="rounded-xl bg-white px-3 pb-3">
      <View className="flex-row items-center gap-1.5">
        <AppIcon name="remind" className="size-5 fill-danger" />
        <Text className="flex-1 font-semibold">{title}</Text>
        <Pressable
          role="button"
          aria-label={`关闭${title}`}
          className="-mr-3 size-11 items-center justify-center active:opacity-60"
          onPress={onClose}
        >
          <AppIcon name="close-solid" className="size-4 fill-note" />
        </Pressable>
      </View>
      <View className="flex-row items-center gap-3">
        <Text className="flex-1 text-sm leading-5 text-body">{children}</Text>
        {action && (
          <Pressable
            role="button"
            className="h-8 justify-center rounded-full bg-primary px-3 active:opacity-60"
            hitSlop={8}
            onPress={action.onPress}
          >
            <Text className="text-sm text-white">{action.label}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

/** After so many hours a rectification counts as late. */
export const LateHours = () => <Text className="text-lg font-semibold text-danger">48</Text>;
