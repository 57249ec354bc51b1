import { useWindowDimensions } from 'react-native';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';

/** Whether large letters need all the room above the keyboard for what is typed. */
export const useNeedsRoom = () => {
  const hasLargeLetters = useWindowDimensions().fontScale > 1;
  return useKeyboardHeight() > 0 && hasLargeLetters;
};
