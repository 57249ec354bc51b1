import { useEffect } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { create } from 'zustand';

interface Press {
  x: number;
  y: number;
  at: number;
}

/** A screen slides in for half of it, in milliseconds; in the other half the user sees what has come. */
const holdTime = 700;
const size = 100;

const usePresses = create<{ last?: Press; shielded?: Press }>(() => ({}));

/** Notes where the user presses, and lets the press go on to what lies there. */
export const notePress = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
  usePresses.setState({ last: { x, y, at: performance.now() } });
  return false;
};

/** For a press on what stays where it is, such as a tab: the next one there is meant. */
export const forgetPress = () => usePresses.setState({ last: undefined });

/**
 * Keeps what has just come into sight from the second press of an impatient thumb, which was meant for what lay there
 * before: the place of the last press, and only that, takes none for a moment.
 */
const shieldPress = () => {
  const { last } = usePresses.getState();
  if (last && performance.now() - last.at < holdTime) usePresses.setState({ shielded: { ...last } });
};

const headerEnd = (initialWindowMetrics?.insets.top ?? 0) + 56;

/** The same for another screen, except in the header: who goes back two screens means both presses. */
export const shieldScreen = () => {
  const { last } = usePresses.getState();
  if (last && last.y > headerEnd) shieldPress();
};

/** The same for what opens over a screen or within it, and for what lies beneath when it closes. */
export const useShieldAtChange = (isOpen: boolean) =>
  useEffect(() => {
    if (!isOpen) return undefined;
    shieldPress();
    return shieldPress;
  }, [isOpen]);

export function PressShield() {
  const shielded = usePresses((presses) => presses.shielded);
  useEffect(() => {
    if (!shielded) return undefined;
    const timer = setTimeout(() => usePresses.setState({ shielded: undefined }), holdTime);
    return () => clearTimeout(timer);
  }, [shielded]);
  if (!shielded) return null;
  return (
    <View
      // A phone leaves out a view that draws nothing.
      collapsable={false}
      style={{
        position: 'absolute',
        left: shielded.x - size / 2,
        top: shielded.y - size / 2,
        width: size,
        height: size,
      }}
    />
  );
}
