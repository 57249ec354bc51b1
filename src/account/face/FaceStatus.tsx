import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';

interface FaceStatusProps {
  /** A name of the app's icons. */
  icon: string;
  text: ReactNode;
  extra?: ReactNode;
  /** The buttons. */
  extraClick?: ReactNode;
}

/** How an enrolment or a check stands. */
export const FaceStatus = ({ icon, text, extra, extraClick }: FaceStatusProps) => (
  <View className="flex-1 items-center bg-white px-8 pt-20">
    <AppIcon name={icon} className="size-24 fill-primary" />
    <Text className="mt-6 text-center text-lg font-medium">{text}</Text>
    <View className="mt-3">
      {typeof extra === 'string' ? (
        <Text className="text-center text-sm text-muted-foreground">{extra}</Text>
      ) : (
        extra
      )}
    </View>
    <View className="mt-10 w-full gap-3">{extraClick}</View>
  </View>
);
