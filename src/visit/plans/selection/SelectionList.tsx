import { type ReactElement, useState } from 'react';
import { FlatList, View } from 'react-native';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import { useListStart } from '@/ui/hooks/useListStart';
import { type PickItem, SelectionListItem } from './SelectionListItem';

export interface PickListProps {
  onConfirm: (item: PickItem) => void;
  /** What the search field asks for. */
  placeHolder?: string;
}

interface SelectionListProps extends PickListProps {
  items: PickItem[];
  onSearch: (text: string) => void;
  /** Stands in for the rows when there are none. */
  empty: ReactElement;
}

/** What can be picked, below a search field. */
export const SelectionList = ({
  items,
  onConfirm,
  placeHolder = '关键词',
  onSearch,
  empty,
}: SelectionListProps) => {
  const [keyword, setKeyword] = useState('');
  const list = useListStart(keyword);
  const search = (text: string) => {
    setKeyword(text);
    onSearch(text);
  };
  return (
    <View className="flex-1 bg-white">
      <KeywordBox placeholder={`请输入${placeHolder}`} onChangeText={search} />
      <FlatList
        ref={list}
        className="mt-2 flex-1"
        contentContainerClassName="grow"
        data={items}
        keyExtractor={({ value }) => String(value)}
        renderItem={({ item }) => <SelectionListItem item={item} onPress={onConfirm} />}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={empty}
      />
    </View>
  );
};
