/*
 * Keeps the name of the chosen theme on the phone, so that it is there at the next start; until
 * `switchTheme` is called it is 'default'.
 */
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { persistStorage } from '@/platform/keyValueStore/storage';

interface ThemeState {
  theme: string;
  switchTheme(theme: string): void;
}

export const useTheme = create<ThemeState>()(
  persist((set) => ({ theme: 'default', switchTheme: (theme) => set({ theme }) }), {
    name: 'theme',
    storage: createJSONStorage(() => persistStorage),
  }),
);
