import { useContext, useEffect, useState } from 'react';
import { Keyboard, type KeyboardMetrics } from 'react-native';
import { SafeAreaFrameContext } from 'react-native-safe-area-context';

function useKeyboard() {
  // What opens above a form may find the keyboard up, which is not told again. A browser has none to ask about.
  const [keyboard, setKeyboard] = useState<KeyboardMetrics | undefined>(() => Keyboard.metrics?.());
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setKeyboard(event.endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return keyboard;
}

/** How much of the screen the soft keyboard takes; 0 while it is away. */
export const useKeyboardHeight = () => useKeyboard()?.height ?? 0;

/** How much of the app the soft keyboard covers: nothing on phones that make the app smaller for it. */
export function useKeyboardOverlap() {
  const keyboard = useKeyboard();
  const app = useContext(SafeAreaFrameContext);
  if (!keyboard) return 0;
  const overlap = app ? app.y + app.height - keyboard.screenY : keyboard.height;
  return Math.max(0, Math.min(overlap, keyboard.height));
}
