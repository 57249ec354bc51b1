import { useCallback } from 'react';
import { getNewStudyList } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { useLoadedPopup } from '@/ui/components/popup/useLoadedPopup';
import type { StudySituationEntry } from '../StaffStudy';

/** Loads who has learned for an issue, and holds it for the popup. */
export function useStudySituation() {
  const { data, openWith, popup } = useLoadedPopup<StudySituationEntry[] | undefined>();
  const show = useCallback((id: ServiceId) => openWith(getNewStudyList({ id })), [openWith]);
  return { show, popup: { ...popup, data: data ?? [] } };
}
