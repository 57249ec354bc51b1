import { createContext, useContext } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import type { View } from 'react-native';
import type { LicenseGroup, LicenseValues } from './fields';

interface LicenseFormRecord {
  form: UseFormReturn<LicenseValues>;
  editing: boolean;
  /** Whether the user may change a field of the group; what was right before stays as it is. */
  isOpen: (group: LicenseGroup, name: string) => boolean;
  /** Puts what was read from a photo in the place of a group, whose fields may be corrected from then on. */
  replaceGroup: (group: LicenseGroup, values: object) => void;
  /** The field that the user has to see now; another object asks for it again. */
  wanted?: { path: string };
}

/** What the licence screen shares with its tabs. */
export const FormContext = createContext<LicenseFormRecord | undefined>(undefined);

export const useLicenseFields = () => {
  const record = useContext(FormContext);
  if (!record) throw new Error('licence fields stand inside the licence screen');
  return record;
};

/** Scrolls the tab to one of its fields. */
export const ScrollContext = createContext<(field: View | null) => void>(() => {});
