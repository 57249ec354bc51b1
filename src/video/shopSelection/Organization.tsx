/*
 * Walks a tree of organisations and shops that is loaded in one query. `steps` holds the
 * organisations opened below the root, and its last one picks the list on view. Pressing an
 * organisation adds a step, pressing a shop hands it to `onShopClick`, and pressing a name in the
 * breadcrumb cuts the steps back to that place. The search text and the camera filter apply to the
 * open level and don't look into the levels below it.
 */
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { useListStart } from '@/ui/hooks/useListStart';
import { type PrincipalTreeNode, useGroups } from '../queries';
import { Breadcrumb } from './Breadcrumb';
import type { ShopChoiceProps } from './ShopList';
import { ShopListItem } from './ShopListItem';
import { entriesOf, entryMatches, isOrganization } from './shopEntries';

type Step = Pick<PrincipalTreeNode, 'id' | 'name'>;

/**
 * A shop gives "1005 静安店" and an organisation "华东 (李强)". The space stays when the second part is
 * absent, as in "上海 " or "1014 ".
 */
const nameOf = (entry: PrincipalTreeNode) => {
  const { shopId = '', shopName = '', name = '', headNickname } = entry;
  if (!isOrganization(entry)) return `${shopId} ${shopName}`;
  return `${name} ${headNickname ? `(${headNickname})` : ''}`;
};

/** The shops by the organisations that run them, one level at a time. */
export function Organization({ checked, searchVal, onShopClick }: ShopChoiceProps<PrincipalTreeNode>) {
  const { data: root, isLoading, isLoadingError, isFetching, refetch } = useGroups({ queryKey: ['groups'] });
  const [steps, setSteps] = useState<Step[]>([]);
  /** Organisations of large regions hold thousands of shops: each list is made once. */
  const levels = useRef(new Map<Step['id'], PrincipalTreeNode[]>());

  // Undefined at the top, where the root's own children are listed.
  const here = steps.at(-1);
  const level = (here ? levels.current.get(here.id) : root?.children) ?? [];
  const entries = level.filter(
    (entry) => (!checked || !!entry.hikvisionStoreId) && entryMatches(searchVal)(entry),
  );
  // The text changes with the level, the filter and the search, for example "2,false,徐", so a
  // change in one of them counts as a new list.
  const list = useListStart([here?.id, checked, searchVal].join());
  const open = (entry: PrincipalTreeNode) => {
    if (!isOrganization(entry)) {
      onShopClick(entry);
      return;
    }
    // Only organisations get this far, so a shop with the same id can't take an organisation's
    // place in `levels`.
    const { id, name } = entry;
    if (!levels.current.has(id)) levels.current.set(id, entriesOf(entry));
    setSteps([...steps, { id, name }]);
  };

  // The root leads the path when it has an id and a name, which makes `path` one longer than
  // `steps`. The breadcrumb's slice evens this out: with steps A and B under a root, pressing A
  // has index 1 and keeps 2 - 3 + 1 + 1 = 1 step, while pressing the root keeps 0.
  const path = root?.id !== undefined && root.name ? [root, ...steps] : steps;
  // Shown whenever `entries` is empty, so loading and failure must be told apart first; what
  // remains is a level with no entries or a filter that matched none.
  const nothing = () => {
    if (isLoading) return <Loading className="flex-1 justify-center" />;
    if (isLoadingError)
      return <LoadFailure reason="组织加载失败" isLoading={isFetching} onReload={refetch} />;
    return <Empty text="暂无门店" />;
  };
  return (
    <View className="flex-1">
      {path.length > 0 && (
        <Breadcrumb>
          {path.map(({ id, name }, index) => (
            <Breadcrumb.Item
              key={id}
              isLast={index === path.length - 1}
              onPress={() => setSteps(steps.slice(0, steps.length - path.length + index + 1))}
            >
              {name ?? ''}
            </Breadcrumb.Item>
          ))}
        </Breadcrumb>
      )}
      <FlatList
        ref={list}
        data={entries}
        // An organisation and a shop may have one id.
        keyExtractor={({ dataType, id }) => `${dataType}-${id}`}
        keyboardShouldPersistTaps="handled"
        removeClippedSubviews
        contentContainerClassName="grow"
        ListEmptyComponent={nothing()}
        renderItem={({ item }) => (
          <ShopListItem
            name={nameOf(item)}
            isRightIconVisible={isOrganization(item)}
            showCameraIcon={item.dataType === 2 && !!item.hikvisionStoreId}
            onPress={() => open(item)}
          />
        )}
      />
    </View>
  );
}
