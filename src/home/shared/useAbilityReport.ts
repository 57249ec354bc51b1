import { useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { report } from '@/shell/report';

/** Tells the usage log which entry of the current screen was tapped. */
export const useAbilityReport = () => {
  const { name } = useRoute();
  return useCallback(
    (abilityButton: string) => report({ type: 'ability', page: name, abilityButton }),
    [name],
  );
};
