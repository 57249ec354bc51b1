/*
 * Draws one of two bars: a text field while a search is open, otherwise a title with the filters
 * that suit the mode. The parent owns both the search text and the filter, and this component only
 * reports new values. Since search also decides which bar is drawn, passing a string to onSearch
 * opens the field and passing undefined closes it.
 */
import { TextInput, View } from 'react-native';
import { useBackCloses } from '@/shell/hooks/useBackCloses';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { Search } from '@/ui/icons/signs';
import type { ItemFilter, OperateStatus } from './modes';

interface ItemFilterBarProps {
  mode?: OperateStatus;
  isPatrol: boolean;
  filter: ItemFilter;
  onFilter: (filter: ItemFilter) => void;
  /** The text that is searched for; undefined while the search is closed. */
  search?: string;
  onSearch: (text?: string) => void;
}

/** Narrows down the items of a task. */
export const ItemFilterBar = ({ mode, isPatrol, filter, onFilter, search, onSearch }: ItemFilterBarProps) => {
  // Compared with undefined and not tested for truth, so that deleting the last character leaves
  // the search open.
  const isSearching = search !== undefined;
  const endSearch = () => onSearch(undefined);
  // Must stay above the early return, because hooks have to run in the same order on each drawing;
  // isSearching tells it whether a search is there to close.
  useBackCloses(isSearching, endSearch);
  if (isSearching) {
    return (
      <View className="min-h-12 flex-row items-center gap-3 bg-white px-3 py-1">
        <TextInput
          autoFocus
          className="h-10 min-w-0 flex-1 rounded-md bg-panel px-3 text-sm text-foreground"
          placeholder="请输入检查项内容"
          placeholderTextColor="#86909C"
          value={search}
          onChangeText={onSearch}
        />
        <TextLink role="button" title="取消" onPress={endSearch} />
      </View>
    );
  }
  // Makes a handler for one flag and copies the other: from { isOpenOnly: true, isFailedOnly:
  // false }, toggle('isFailedOnly') reports both as true.
  const toggle = (name: keyof ItemFilter) => () => onFilter({ ...filter, [name]: !filter[name] });
  return (
    <View className="min-h-12 flex-row flex-wrap content-center items-center justify-between gap-x-3 bg-white px-3">
      <Text className="text-base font-medium text-foreground">检查表明细</Text>
      <View className="flex-row items-center gap-3">
        {mode === 'DO' && (
          <>
            <Checkbox label="未填项" value={filter.isOpenOnly} onChange={toggle('isOpenOnly')} />
            <TextLink
              role="button"
              title="搜索"
              icon={<Search width={18} height={18} />}
              onPress={() => onSearch('')}
            />
          </>
        )}
        {mode === 'REVIEW' && (
          <>
            <Checkbox label="未点评项" value={filter.isOpenOnly} onChange={toggle('isOpenOnly')} />
            {isPatrol && (
              <Checkbox
                label="仅显示不合格项"
                value={filter.isFailedOnly}
                onChange={toggle('isFailedOnly')}
              />
            )}
          </>
        )}
      </View>
    </View>
  );
};
