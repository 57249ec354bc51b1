import { View } from 'react-native';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';

/** As high as the soft keyboard: put last in a popup, it keeps the content above the keys. */
export const KeyboardShim = () => <View style={{ height: useKeyboardHeight() }} />;
