import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { type SystemConfigEntry, useSystemConfig } from '../supervisorApi/systemConfig';

interface ShopConfig {
  /** As the service sends it. */
  originConfig: SystemConfigEntry[];
  /** The values by their keys. */
  config: Readonly<Record<string, string | undefined>>;
}

const none: ShopConfig = { originConfig: [], config: {} };

const ShopConfigContext = createContext(none);

export const useShopConfig = () => useContext(ShopConfigContext);

/** Gives the screens below it the system's configuration. */
export function ShopConfigProvider({ children }: PropsWithChildren) {
  const { data } = useSystemConfig();
  const value = useMemo(
    () =>
      data
        ? { originConfig: data, config: Object.fromEntries(data.map((entry) => [entry.key, entry.value])) }
        : none,
    [data],
  );
  return <ShopConfigContext value={value}>{children}</ShopConfigContext>;
}
