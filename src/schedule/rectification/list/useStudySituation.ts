import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { getNewStudyList } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { useInSight } from '@/ui/components/tabs/Sight';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { StudySituationEntry } from '../StaffStudy';

/** Loads who has learned for an issue, and holds it for the popup. Of several presses the latest counts. */
export function useStudySituation() {
  const isInSight = useInSight();
  const [data, setData] = useState<StudySituationEntry[]>([]);
  const [visible, setVisible] = useState(false);
  const latest = useRef<ServiceId>(undefined);
  const show = usePersistFn(async (id: ServiceId) => {
    latest.current = id;
    const loaded = (await getNewStudyList<StudySituationEntry>({ id })) ?? [];
    if (latest.current !== id || !isInSight()) return;
    setData(loaded);
    setVisible(true);
  });
  // A message may open another screen meanwhile, which the popup must not cover.
  const isFocused = useIsFocused();
  // The rows stay in the popup while it slides away.
  return { show, popup: { visible: visible && isFocused, data, onClose: () => setVisible(false) } };
}
