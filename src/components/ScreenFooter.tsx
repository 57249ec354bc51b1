import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useInsets } from '@/ui/hooks/useInsets';

/** The buttons below what a screen shows, clear of the phone's own bar. */
export const ScreenFooter = ({ children }: { children: ReactNode }) => {
  const { bottom } = useInsets();
  return (
    <View
      className="flex-row items-center gap-3 border-t border-accent bg-white px-4 pt-2"
      style={{ paddingBottom: bottom + 8 }}
    >
      {children}
    </View>
  );
};
