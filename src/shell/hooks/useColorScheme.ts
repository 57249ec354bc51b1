import { useEffect } from 'react';
import { Uniwind, useUniwind } from 'uniwind';

/** Keeps the app light, whatever the phone is set to. On a phone the platform's own controls follow. */
export const useColorScheme = () => {
  const { theme, hasAdaptiveThemes } = useUniwind();
  useEffect(() => {
    if (theme !== 'light' || hasAdaptiveThemes) Uniwind.setTheme('light');
  }, [theme, hasAdaptiveThemes]);
};
