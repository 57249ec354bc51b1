import { type ComponentType, useEffect, useState } from 'react';
import { Starting } from '@/shell/navigation/Starting';

/** The browser reads the screens from a file of their own. */
const load = () => import('./AllScreens');

// They come while the app draws its first text. Whether they came is seen where they are drawn.
load().catch(() => {});

export function AppScreens() {
  const [Screens, setScreens] = useState<ComponentType>(() => Starting);
  useEffect(() => {
    const fail = (error: unknown) => () => {
      throw error;
    };
    load().then(
      ({ AllScreens }) => setScreens(() => AllScreens),
      (error) => setScreens(() => fail(error)),
    );
  }, []);
  return <Screens />;
}
