import { View } from 'react-native';
import { useKeyboardOverlap } from '@/ui/hooks/useKeyboardHeight';

/** As high as what the soft keyboard covers: put last in a popup, it keeps the content above the keys. */
export const KeyboardShim = () => <View style={{ height: useKeyboardOverlap() }} />;
