import { useEffect } from 'react';
import { Uniwind } from 'uniwind';

/** Keeps the app light, whatever the phone is set to, and with it the phone's own parts, such as the keyboard. */
export const useColorScheme = () => useEffect(() => Uniwind.setTheme('light'), []);
