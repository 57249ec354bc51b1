import type { SystemConfigEntry } from '@/shell/loaders/queries';

/** The reasons that the system is configured with; none when it holds no list. */
export const rejectReasonsOf = (config?: SystemConfigEntry[] | null): string[] => {
  const entry = config?.find(({ key }) => key === 'EXIGENCY_DISINFECTION_TASK_REJECT_REASONS');
  try {
    const reasons: unknown = JSON.parse(entry?.value ?? '');
    return Array.isArray(reasons) ? reasons.filter((reason) => typeof reason === 'string') : [];
  } catch {
    return [];
  }
};
