import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

type SystemConfig = Record<string, string | undefined>;

interface SystemConfigState {
  /** The system configuration's values by key; none until it is loaded. */
  config?: SystemConfig;
  updateConfig(config?: SystemConfig): void;
}

export const useSystemConfigStore = create<SystemConfigState>()((set) => ({
  config: undefined,
  updateConfig: (config) => set({ config }),
}));
emptyAtLoginEnd(useSystemConfigStore);
