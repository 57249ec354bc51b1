import { type RefObject, useRef, useState } from 'react';
import type { ServiceId } from '@/task/types';
import { usePatrolTransferUserList } from '@/transfer/patrolTransferApi';
import { nameOf, type Person } from '@/transfer/people/PersonList';
import { PersonnelFilter } from '@/transfer/people/PersonnelFilter';
import type { PopupSheetHandle } from '@/transfer/people/PopupSheet';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { showModal } from '@/ui/components/modal/showModal';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** What the sheet that asks for a reason is opened with. */
export interface Transfer {
  taskId: ServiceId;
  newInspector?: ServiceId;
}

/** Leads to the reason of a transfer, for some tasks by the choice of who gets it. Draw `sheet` beside the list. */
export function useTransferChoice(popupRef: RefObject<PopupHandle | null>) {
  const sheetRef = useRef<PopupSheetHandle>(null);
  const [taskId, setTaskId] = useState<ServiceId>();
  const { data, isFetching, isError, refetch } = usePatrolTransferUserList({ enabled: false });
  const askForReason = (transfer: Transfer) => popupRef.current?.onOpen(transfer);

  const onHandTransfer = usePersistFn((id: ServiceId, choosePerson?: boolean) => {
    if (!choosePerson) {
      askForReason({ taskId: id });
      return;
    }
    setTaskId(id);
    refetch();
    sheetRef.current?.onOpen();
  });

  const confirmPerson = (person: Person) => {
    if (taskId === undefined) return;
    showModal({
      title: '提示',
      content: `确定指派${nameOf(person)}？`,
      success: ({ confirm }) => confirm && askForReason({ taskId, newInspector: person.userId }),
    });
  };

  const sheet = (
    <PersonnelFilter
      popupSheetRef={sheetRef}
      userData={data ?? []}
      isLoading={isFetching}
      isError={isError}
      onReload={refetch}
      onSelect={confirmPerson}
    />
  );
  return { onHandTransfer, sheet };
}
