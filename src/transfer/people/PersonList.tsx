import { memo, useMemo, useState } from 'react';
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useListStart } from '@/ui/hooks/useListStart';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** Somebody to whom a task may go. The services write the name's member in two ways. */
export interface Person {
  userId: ServiceId;
  nickname?: string;
  nickName?: string;
  phone?: string;
  staffCode?: string;
}

export const nameOf = ({ nickname, nickName }: Person) => nickname || nickName || '';

/** How far the people have been loaded. */
export interface PeopleState {
  isLoading?: boolean;
  isError?: boolean;
  onReload?: () => void;
}

interface PersonListProps extends PeopleState {
  people: readonly Person[];
  /** Carries the check mark. */
  chosenId?: ServiceId | null;
  textOf: (person: Person) => string;
  placeholder?: string;
  /** Milliseconds that typing rests before it counts. */
  rest: number;
  /** The caller finds the people for the text itself. */
  isFoundByCaller?: boolean;
  onTextChange?: (text: string) => void;
  onSelect: (person: Person) => void;
}

/** People to choose one from, under a field that narrows them down by name. */
export function PersonList({
  people,
  chosenId,
  textOf,
  placeholder = '请输入人员名称',
  rest,
  isFoundByCaller = false,
  onTextChange,
  onSelect,
  isLoading,
  isError,
  onReload,
}: PersonListProps) {
  const [keyword, setKeyword] = useState('');
  const type = useDebounce(
    (text: string) => {
      setKeyword(text);
      onTextChange?.(text);
    },
    rest,
    lastOfBurst,
  );
  const shown = useMemo(
    () =>
      isFoundByCaller || !keyword.trim()
        ? people
        : people.filter((person) => nameOf(person).includes(keyword)),
    [people, isFoundByCaller, keyword],
  );
  const list = useListStart(keyword);
  const select = usePersistFn(onSelect);

  const nobody = () => {
    if (isLoading) return <Loading className="justify-center py-10" />;
    if (isError) return <LoadFailure reason="人员加载失败" onReload={onReload} />;
    return <LibraryEmpty />;
  };
  return (
    <View className="flex-1">
      <KeywordBox placeholder={placeholder} onChangeText={type} />
      <FlatList
        ref={list}
        data={shown}
        keyExtractor={({ userId }) => String(userId)}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={nobody()}
        renderItem={({ item }) => (
          <PersonRow
            person={item}
            text={textOf(item)}
            checked={isSameId(item.userId, chosenId)}
            onSelect={select}
          />
        )}
      />
    </View>
  );
}

interface PersonRowProps {
  person: Person;
  text: string;
  checked: boolean;
  onSelect: (person: Person) => void;
}

const PersonRow = memo(function PersonRow({ person, text, checked, onSelect }: PersonRowProps) {
  return <ActionSheetListItem name={text} checked={checked} onPress={() => onSelect(person)} />;
});
