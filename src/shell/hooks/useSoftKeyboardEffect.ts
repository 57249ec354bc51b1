import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { softInput } from '@/platform/softInput';

/** Keeps the focused field of the calling screen clear of the keyboard. */
export const useSoftKeyboardEffect = () => useFocusEffect(useCallback(() => softInput.avoid(), []));
