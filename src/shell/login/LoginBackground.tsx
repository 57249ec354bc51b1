import type { PropsWithChildren, ReactNode } from 'react';
import { Image, ScrollView, useWindowDimensions, View } from 'react-native';
import background from '@/assets/images/login-background.png';
import { useInsets } from '@/ui/hooks/useInsets';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';
import { useSoftKeyboardEffect } from '../hooks/useSoftKeyboardEffect';

const pictureHeight = 270;
/** What the picture leaves to the longest form. */
const formHeight = 410;

interface LoginBackgroundProps {
  /** Stands on the picture, and goes with it when the keyboard needs the room; without it the back control does. */
  header?: ReactNode;
}

/** The ground of the login stack's screens: a picture over a sheet with the form. */
export function LoginBackground({ header, children }: PropsWithChildren<LoginBackgroundProps>) {
  const { top, bottom } = useInsets();
  const room = useWindowDimensions().height - useKeyboardHeight() - formHeight;
  const isRoomy = room > 180;
  useSoftKeyboardEffect();
  return (
    <ScrollView
      className="flex-1 bg-white"
      contentContainerClassName="grow"
      bounces={false}
      keyboardShouldPersistTaps="handled"
    >
      <View
        className="justify-end overflow-hidden bg-azure-light"
        style={{ height: top + (isRoomy ? Math.min(room, pictureHeight) : header ? 36 : 72) }}
      >
        {isRoomy && (
          <>
            <Image
              source={background}
              className="absolute bottom-0 w-full"
              style={{ height: pictureHeight }}
              resizeMode="cover"
            />
            {header}
          </>
        )}
      </View>
      <View className="-mt-6 grow rounded-t-3xl bg-white px-8 pt-7" style={{ paddingBottom: bottom + 24 }}>
        {children}
      </View>
    </ScrollView>
  );
}
