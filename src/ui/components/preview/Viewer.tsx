import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Text } from '../text/Text';

interface ViewerProps {
  /** Draws the medium; it calls `fail` when that cannot be shown. */
  children: (fail: () => void) => ReactNode;
  /** Stands in place of a medium that cannot be shown. */
  failure: string;
}

/** A medium of a preview, or the reason why there is none. */
export function Viewer({ children, failure }: ViewerProps) {
  const [isFailed, setFailed] = useState(false);
  if (!isFailed) return children(() => setFailed(true));
  return (
    <View className="flex-1 items-center justify-center p-6">
      <Text className="overflow-hidden rounded-lg bg-black/80 px-4 py-3 text-center text-white">
        {failure}
      </Text>
    </View>
  );
}
