/*
 * Lists the folders of captures and searches them by the text in the box. Typing reaches `search`
 * through a debounce, and `search` is part of the query key, so each settled text has its own
 * answer. Pressing a folder opens the gallery with its name, by which the captures are looked up
 * there.
 */
import { useNavigation } from '@react-navigation/native';
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import useDebounce from '@/ui/hooks/useDebounce';
import { useListStart } from '@/ui/hooks/useListStart';
import { useFiles } from '../useFiles';
import { ShopMediaListItem } from './ShopMediaListItem';

/** The shops whose cameras were captured on this phone. */
export function LibraryShopList() {
  const navigation = useNavigation();
  const { getFolders } = useFiles();
  const [search, setSearch] = useState('');
  // Keeps a query from being run for every letter while the user types.
  const searchSoon = useDebounce(setSearch, 500, { leading: true });
  // The folders of the previous search stay on screen until the new ones are there; a new key
  // would otherwise leave `folders` undefined and the list blank for a moment.
  const { data: folders } = useQuery({
    queryKey: ['folders', search],
    queryFn: () => getFolders(search),
    placeholderData: keepPreviousData,
  });
  const list = useListStart(search);
  return (
    <View className="flex-1 bg-white">
      <KeywordBox placeholder="请输入门店编号/名称" onChangeText={searchSoon} />
      <FlatList
        ref={list}
        className="flex-1"
        data={folders}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <ShopMediaListItem
            name={item.name}
            time={dayjs(item.date).format('YYYY/MM/DD HH:mm')}
            onPress={(folderName) => navigation.navigate('LibraryGallery', { folderName })}
          />
        )}
      />
    </View>
  );
}
