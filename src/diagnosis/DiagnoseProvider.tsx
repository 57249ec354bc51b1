/*
 * Shares the report's request parameters with the components below through React context. The
 * provider throws when `params` is missing and the hook throws when no provider is above it, so
 * consumers need no check of their own.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';

interface DiagnosisContextValue {
  /** What the lists of the report ask for. */
  params: object;
}

const DiagnosisContext = createContext<DiagnosisContextValue | undefined>(undefined);

export function DiagnoseProvider({ value, children }: PropsWithChildren<{ value?: DiagnosisContextValue }>) {
  if (!value?.params) throw new Error('DiagnosisProvider value must include a valid control object');
  return <DiagnosisContext value={value}>{children}</DiagnosisContext>;
}

export function useDiagnosisContext() {
  const value = useContext(DiagnosisContext);
  if (!value) throw new Error('useDiagnosisContext must be used within a Provider');
  return value;
}
