import { View } from 'react-native';
import { Loading } from '../loading/Loading';

/** An indicator in the middle of a dark place whose medium is still loading. */
export const MediumLoading = () => (
  <View className="absolute inset-0 items-center justify-center" pointerEvents="none">
    <Loading colorClassName="stroke-white" />
  </View>
);
