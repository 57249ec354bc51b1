import type { PropsWithChildren } from 'react';
import { ImageBackground, ScrollView } from 'react-native';
import background from '@/assets/images/login-background.png';
import { useInsets } from '@/ui/hooks/useInsets';

/** The ground of the login stack's screens; it scrolls, so that the keyboard hides no button. */
export function LoginBackground({ children }: PropsWithChildren) {
  const { top, bottom } = useInsets();
  return (
    <ImageBackground
      source={background}
      className="flex-1 bg-white"
      imageClassName="h-[320px]"
      resizeMode="cover"
    >
      <ScrollView
        className="flex-1"
        contentContainerClassName="px-8"
        contentContainerStyle={{ paddingTop: top + 56, paddingBottom: bottom + 24 }}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {children}
      </ScrollView>
    </ImageBackground>
  );
}
