import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { hardwareBack } from '@/platform/hardwareBack';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { usePortalEntry } from '../portal/Portal';
import { useShieldAtChange } from './PressShield';

/**
 * Asks `onBack` about the phone's back button while something is open over a screen; true when that was handled. What
 * is hidden, or stands in a screen beneath another one, leaves the button to what the user sees. A message that leaves the
 * screen free does not cover it.
 */
export function useOverlayBack(isOpen: boolean, onBack?: () => boolean, covers = true) {
  const { isHidden } = usePortalEntry();
  const screen = useContext(NavigationContext);
  const press = usePersistFn(() => !isHidden() && screen?.isFocused() !== false && onBack?.());
  // Registered at each opening only: a redraw must not bring an older panel before a newer one.
  useEffect(() => (isOpen ? hardwareBack.add(() => press() ?? false) : undefined), [isOpen, press]);
  useShieldAtChange(isOpen && covers);
}
