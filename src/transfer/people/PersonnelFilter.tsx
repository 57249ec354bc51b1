import type { ReactNode, RefObject } from 'react';
import { useUserInfoList } from '@/diagnosis/diagnosisApi';
import type { ServiceId } from '@/task/types';
import { nameOf, type PeopleState, type Person, PersonList } from './PersonList';
import { PopupSheet, type PopupSheetHandle } from './PopupSheet';

interface ChooserProps extends PeopleState {
  /** Who is chosen at present. */
  userId?: ServiceId | null;
  /** The people to offer; without it all who have to do with inspections. */
  userData?: readonly Person[];
  /** The caller searches at the service: the sheet only tells the text. */
  isInterfaceSearch?: boolean;
  placeholder?: string;
  onTextChange?: (text: string) => void;
  renderListItemText?: (person: Person) => string | undefined;
  onSelect: (person: Person) => void;
}

interface PersonnelFilterProps extends ChooserProps {
  popupSheetRef: RefObject<PopupSheetHandle | null>;
  /** Stands above the search field. */
  extraHead?: ReactNode;
  /** Another one empties the search field: the text meant other people. */
  listKey?: string;
  onVisibleChange?: (visible: boolean) => void;
}

const standardText = (person: Person) =>
  person.phone ? `${nameOf(person)} (${person.phone.slice(-4)})` : nameOf(person);

/** A sheet to choose one person. */
export const PersonnelFilter = ({
  popupSheetRef,
  extraHead,
  listKey,
  onVisibleChange,
  onSelect,
  ...chooser
}: PersonnelFilterProps) => (
  <PopupSheet popupSheetRef={popupSheetRef} onVisibleChange={onVisibleChange}>
    {extraHead}
    <PersonnelSelect
      key={listKey}
      {...chooser}
      onSelect={(person) => {
        onSelect(person);
        popupSheetRef.current?.onClose();
      }}
    />
  </PopupSheet>
);

function PersonnelSelect({ userId, userData, isInterfaceSearch, renderListItemText, ...list }: ChooserProps) {
  const everybody = useUserInfoList({ enabled: !userData });
  const state = userData
    ? {}
    : { isLoading: everybody.isFetching, isError: everybody.isError, onReload: everybody.refetch };
  return (
    <PersonList
      {...state}
      {...list}
      rest={300}
      people={userData ?? everybody.data ?? []}
      chosenId={userId}
      textOf={(person) => renderListItemText?.(person) || standardText(person)}
      isFoundByCaller={isInterfaceSearch}
    />
  );
}
