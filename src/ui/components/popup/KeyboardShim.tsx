import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';

/** As high as the soft keyboard: put last in a popup, it keeps the content above the keys. */
export function KeyboardShim() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setHeight(event.endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return <View style={{ height }} />;
}
