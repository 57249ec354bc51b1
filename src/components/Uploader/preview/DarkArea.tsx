import type { ReactNode } from 'react';
import { View } from 'react-native';
import { MediumLoading } from '@/ui/components/preview/MediumLoading';
import { useInsets } from '@/ui/hooks/useInsets';

/** The black ground of a viewer, with an indicator over it while the file loads. */
export function DarkArea({ isLoading, children }: { isLoading?: boolean; children: ReactNode }) {
  const { bottom } = useInsets();
  return (
    <View className="flex-1 bg-black" style={{ marginBottom: bottom + 16 }}>
      {children}
      {isLoading && <MediumLoading />}
    </View>
  );
}
