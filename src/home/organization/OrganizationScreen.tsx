/*
 * Lists the people of the user's department and, for shop staff, the managers of the shop above
 * them. Two queries run independently: the managers sit in the header of the list, so they can be
 * seen and called while the department is loading or has failed. The department passes through
 * roleSort on its way to the rows. When there are no rows, the state of its query chooses between
 * the loading text, a failure with a reload, and the plain empty view.
 */
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { useShopId } from '@/shell/stores/useShopId';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { LibrarySeparator } from '@/ui/components/separator/LibrarySeparator';
import { Text } from '@/ui/components/text/Text';
import { useManagerList, useQueryOrganization } from './organizationApi';
import { roleSort } from './roleSort';
import { UserInfoItem } from './UserInfoItem';

/** Loaded anew at each opening. */
const fresh = { gcTime: 0, staleTime: 0 };

/** The managers of the shop, for its own staff. */
function ManagerList() {
  const { isShopStaff } = useRoleKinds();
  const shopId = useShopId();
  // The shop stands in the key as well as in the parameters, so that the managers of one shop are
  // not shown for another.
  const { data } = useManagerList({
    ...fresh,
    enabled: isShopStaff,
    queryKey: ['manager-list', shopId],
    params: { shopId },
  });
  // The role is asked again because a query that is not enabled can still hand back data from the
  // cache.
  if (!isShopStaff || !data?.length) return null;
  return (
    <View className="pb-3">
      <Text className="px-4 py-2 text-sm font-medium">Grumo兄/Grumo姐</Text>
      {data.map(({ userId, nickName, phone, postName }) => (
        <UserInfoItem
          key={userId}
          item={{ name: nickName, mobile: phone, postName: postName ?? 'Grumo兄', isHead: false }}
        />
      ))}
    </View>
  );
}

/** The people of the user's department. */
function OrganizationStructureList() {
  const userId = useAuth(({ user }) => user?.shUserId);
  const shop = useAuth(({ currentShopInfo }) => currentShopInfo);
  // Without a user id the query stays off; Number(undefined) would be NaN. With '7' the service is
  // sent the number 7.
  const { data, isLoading, isLoadingError, isFetching, refetch } = useQueryOrganization({
    ...fresh,
    enabled: !!userId,
    queryKey: ['organization-key', userId],
    params: { userId: Number(userId) },
  });
  // A loading error means that no data ever came. Should a later load fail, the people already
  // there stay in the list.
  const standIn = isLoadingError ? (
    <LoadFailure reason="组织架构加载失败" isLoading={isFetching} onReload={refetch} />
  ) : (
    <LibraryEmpty className="flex-1" />
  );
  return (
    <FlatList
      data={roleSort(data?.userInfos ?? [])}
      // Two colleagues may share a name.
      keyExtractor={({ name, deptId }, index) => `${name ?? deptId}-${index}`}
      renderItem={({ item }) => <UserInfoItem item={item} />}
      contentContainerClassName="grow pb-6"
      ListHeaderComponent={
        <>
          <ManagerList />
          {!isLoading && (
            <>
              <Text className="px-4 py-2 text-sm font-medium">{`${shop?.shopId ?? ''}${shop?.shopName ?? ''}`}</Text>
              <LibrarySeparator className="bg-track" />
            </>
          )}
        </>
      }
      ListEmptyComponent={
        isLoading ? <Loading className="flex-1 justify-center">加载中...</Loading> : standIn
      }
    />
  );
}

/** The people with whom the user works. */
export const OrganizationScreen = () => (
  <View className="flex-1 bg-white">
    <OrganizationStructureList />
  </View>
);
