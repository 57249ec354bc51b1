import { create } from 'zustand';

interface AppUpdateData {
  /** Of the download under way, from 0 to 100. */
  progress: number;
  /** Bytes that have arrived, and those in all. */
  received: number;
  total: number;
  /** The user may not leave the download alone. */
  force: boolean;
  error: boolean;
  cancel: boolean;
  /** The repair app is being brought up to date; its entries take no press meanwhile. */
  infoDownloading: boolean;
}

interface AppUpdateState extends AppUpdateData {
  set(change: Partial<AppUpdateData>): void;
}

/** How far the updates of both apps are. */
export const useAppUpdateStore = create<AppUpdateState>()((set) => ({
  progress: 0,
  received: 0,
  total: 0,
  force: false,
  error: false,
  cancel: false,
  infoDownloading: false,
  set: (change) => set(change),
}));
