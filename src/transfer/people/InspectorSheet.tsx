import { type RefObject, useMemo, useState } from 'react';
import { useAuth } from '@/shell/stores/useAuth';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import {
  type PermissionType,
  usePatrolTransferUserList,
  usePermissionOutTransferUserList,
} from '../patrolTransferApi';
import { nameOf, type Person } from './PersonList';
import { PersonnelFilter } from './PersonnelFilter';
import type { PopupSheetHandle } from './PopupSheet';

interface InspectorSheetProps {
  popupSheetRef: RefObject<PopupSheetHandle | null>;
  /** The user may also name somebody from outside. */
  canNameOutside?: boolean;
  type?: PermissionType;
  onTypeChange?: (type: PermissionType) => void;
  /** The user's own people are loaded with the screen, not with each opening alone. */
  loadsWithScreen?: boolean;
  /** Who is chosen at present. */
  userId?: ServiceId;
  onSelect: (person: Person) => void;
}

const staffText = (person: Person) =>
  person.staffCode ? `${nameOf(person)} (${person.staffCode})` : nameOf(person);

/** Chooses an inspector among the user's own people, or finds one outside them. */
export function InspectorSheet({
  canNameOutside = false,
  type = 'IN',
  onTypeChange,
  loadsWithScreen = false,
  ...sheet
}: InspectorSheetProps) {
  const me = useAuth((state) => state.user?.shUserId);
  const [isOpen, setOpen] = useState(false);
  const own = usePatrolTransferUserList({ enabled: isOpen || loadsWithScreen });
  // Holds the answer to the latest search only.
  const search = usePermissionOutTransferUserList();
  const found = useMemo(
    () => (search.data ?? []).filter(({ userId }) => !isSameId(userId, me)),
    [search.data, me],
  );
  const isOutside = canNameOutside && type === 'OUT';
  const people = isOutside
    ? {
        userData: found,
        isInterfaceSearch: true,
        placeholder: '请输入姓名或者工号进行搜索',
        onTextChange: (text: string) => search.mutate(text),
        renderListItemText: staffText,
        isLoading: search.isPending,
        isError: search.isError,
        onReload: () => search.mutate(search.variables ?? ''),
      }
    : {
        userData: own.data ?? [],
        isLoading: own.isFetching,
        isError: own.isError,
        onReload: own.refetch,
      };
  return (
    <PersonnelFilter
      listKey={type}
      {...sheet}
      {...people}
      onVisibleChange={(visible) => {
        setOpen(visible);
        if (visible && isOutside) search.mutate('');
      }}
      extraHead={
        canNameOutside && (
          <LibraryTabs
            divider
            indicatorWidth={50}
            activeKey={type}
            onChange={(key) => {
              onTypeChange?.(key as PermissionType);
              if (key === 'OUT') search.mutate('');
            }}
          >
            <LibraryTabs.TabPane key="IN" tab="权限内" />
            <LibraryTabs.TabPane key="OUT" tab="权限外" />
          </LibraryTabs>
        )
      }
    />
  );
}
