import { useFocusEffect } from '@react-navigation/native';
import { softInput } from '@/platform/softInput';

/** Keeps the focused field of the calling screen clear of the keyboard. */
export const useSoftKeyboardEffect = () => useFocusEffect(softInput.avoid);
