/*
 * Lists where a disinfection company works, from one of two sources. When the parameters name a
 * type, the entries are those passed along with it, and the type also sets the title and whether
 * ids are shown. Without a type, the shops of the user's role are loaded and mapped to the same
 * shape. Both end in EntryList, which searches them in memory.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useMemo, useState } from 'react';
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { soundList } from '@/http/sound';
import { useRoleShops } from '@/shell/login/useRoleShops';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import useDebounce from '@/ui/hooks/useDebounce';
import { useListStart } from '@/ui/hooks/useListStart';
import type { JurisdictionEntry } from '../types';

const titles = { Shop: '消杀门店', Organization: '消杀区域' };

interface EntryListProps {
  entries: JurisdictionEntry[];
  /** Organisations are known by their names alone. */
  hasIds: boolean;
}

function EntryList({ entries, hasIds }: EntryListProps) {
  const [keyword, setKeyword] = useState('');
  const search = useDebounce(setKeyword, 500, { leading: true });
  // The keyword may match the name or the id, so '12' finds a shop with id 312. An entry without a
  // name is judged by its id alone, and an empty keyword keeps each one.
  const shown = useMemo(
    () => entries.filter(({ id, name }) => name?.includes(keyword) || String(id).includes(keyword)),
    [entries, keyword],
  );
  const list = useListStart(keyword);
  // Follows the hooks, which must run on each render. It looks at the full list, so a search
  // without a match keeps the search box in place.
  if (!entries.length) return <Empty className="flex-1 justify-start bg-white" text="暂无数据" />;
  return (
    <View className="flex-1 bg-page">
      <View className="bg-white pb-3">
        <KeywordBox placeholder="请输入门店编号/名称" onChangeText={search} />
      </View>
      <FlatList
        ref={list}
        className="mt-2"
        data={shown}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { id, name = '' } }) => (
          <View className="h-12 justify-center border-b border-rule bg-white px-4">
            <Text className="text-base text-heading" numberOfLines={1}>
              {hasIds ? `${id}--${name}` : name}
            </Text>
          </View>
        )}
      />
    </View>
  );
}

function OwnShops() {
  const { data, isFetching, refetch } = useRoleShops();
  // Stays undefined until shops have arrived. An empty array counts as loaded and leads to the
  // empty notice, not to the failure.
  const entries = useMemo(() => data?.map(({ shopId: id, shopName: name }) => ({ id, name })), [data]);
  // Tested first, so a refresh, even a failed one, does not take away a list that is already
  // shown.
  if (entries) return <EntryList hasIds entries={entries} />;
  if (isFetching) return <Loading className="flex-1 justify-center bg-white" />;
  return <LoadFailure reason="门店加载失败" onReload={refetch} />;
}

/** Where a disinfection company works: the shops of the user's own, or those that the archive names. */
export function JurisdictionIndex() {
  const navigation = useNavigation();
  const { type, list } = useScreenParams<'Jurisdiction'>();
  // A layout effect sets the title before the screen is painted, so the default one does not flash
  // up first.
  useLayoutEffect(() => {
    if (type) navigation.setOptions({ title: titles[type] });
  }, [navigation, type]);
  // Parameters can hold anything: 'x' becomes an empty list and null entries are dropped, which
  // EntryList needs because it destructures each entry.
  return type ? <EntryList hasIds={type === 'Shop'} entries={soundList(list)} /> : <OwnShops />;
}
