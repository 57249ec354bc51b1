import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { getNewStudyList } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { StudySituationEntry } from '../StaffStudy';

/** Loads who has learned for an issue, and holds it while it is shown. Of several presses the latest counts. */
export function useStudySituation() {
  const navigation = useNavigation();
  const [entries, setEntries] = useState<StudySituationEntry[]>();
  const latest = useRef<ServiceId>(undefined);
  const show = usePersistFn(async (id: ServiceId) => {
    latest.current = id;
    const loaded = (await getNewStudyList<StudySituationEntry>({ id })) ?? [];
    if (latest.current === id && navigation.isFocused()) setEntries(loaded);
  });
  return { entries, show, close: () => setEntries(undefined) };
}
