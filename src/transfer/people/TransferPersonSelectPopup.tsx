/*
 * Shows a bottom sheet listing the people who can take a task over, without the signed-in user.
 * The outer component owns the frame and passes the rest of its props to Colleagues, which takes
 * its rows from userData or else from the transfer user query. A choice travels from PersonList to
 * onSelect and then to onClose.
 */
import { useMemo } from 'react';
import { useAuth } from '@/shell/stores/useAuth';
import { isSameId } from '@/task/isSameId';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { useTransferUserList } from '../strategyTransferApi';
import { useOpening } from '../useOpening';
import { nameOf, type Person, PersonList } from './PersonList';

interface TransferPersonSelectPopupProps {
  visible: boolean;
  title?: string;
  onSelect: (person: Person) => void;
  onClose: () => void;
  /** Takes the place of the people whom the service offers. */
  userData?: readonly Person[];
}

/**
 * 张洋 with the phone 13800015678 reads 张洋(5678); without a phone the name stands alone.
 */
const textOf = (person: Person) =>
  person.phone ? `${nameOf(person)}(${person.phone.slice(-4)})` : nameOf(person);

/** A sheet to choose who takes a task over. */
export const TransferPersonSelectPopup = ({
  visible,
  title = '请选择人员',
  onClose,
  ...chooser
}: TransferPersonSelectPopupProps) => (
  <BottomPopup visible={visible} title={title} className="h-4/5" onClose={onClose}>
    <Colleagues {...chooser} visible={visible} onClose={onClose} />
  </BottomPopup>
);

function Colleagues({ visible, userData, onSelect, onClose }: TransferPersonSelectPopupProps) {
  const me = useAuth((state) => state.user?.shUserId);
  // Serves as the key of PersonList, so a new value remounts the list and drops its state.
  const opening = useOpening(visible);
  // An empty userData array counts as given too, so it keeps the query off.
  const colleagues = useTransferUserList({ enabled: visible && !userData, staleTime: 30_000 });
  const { data, isFetching, isError, refetch } = colleagues;
  const people = useMemo(
    () => (userData ?? data ?? []).filter(({ userId }) => !isSameId(userId, me)),
    [userData, data, me],
  );
  return (
    <PersonList
      key={opening}
      people={people}
      textOf={textOf}
      rest={200}
      isLoading={isFetching}
      isError={isError}
      onReload={refetch}
      onSelect={(person) => {
        // The choice is handed over before the sheet is told to close.
        onSelect(person);
        onClose();
      }}
    />
  );
}
