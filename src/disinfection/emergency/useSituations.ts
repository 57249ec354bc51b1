import { useDisinfectionConfigByKey } from '../disinfectionApi';

/** What a shop can have found, with "其他" as the last choice. */
export const useSituations = () => useDisinfectionConfigByKey('EXIGENCY_DISINFECTION_POSITIVE_SITUATION');
