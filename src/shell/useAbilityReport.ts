import { useCallback } from 'react';
import { report } from './report';
import { useScreenName } from './routes/useScreenParams';

/** Tells the usage log which entry of the current screen was tapped. */
export const useAbilityReport = () => {
  const page = useScreenName();
  return useCallback((abilityButton: string) => report({ type: 'ability', page, abilityButton }), [page]);
};
