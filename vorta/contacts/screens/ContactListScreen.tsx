/*
 * Lists the contacts of the signed-in user's shop and lets the user pick, add, edit or delete one.
 * A pick goes into the shared contact store before the screen leaves, which is how the choice
 * reaches the repair request. Adding and editing open the form screen, told apart by the route's
 * `type`, and a swipe deletes through the contact API.
 */
import { useRef } from 'react';
import { FlatList, Image, Pressable, View } from 'react-native';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { SwipeAction } from '@/ui/components/swipeAction/SwipeAction';
import { SwipeActionProvider } from '@/ui/components/swipeAction/SwipeActionProvider';
import { Text } from '@/ui/components/text/Text';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useHeaderRightButton } from '../../components/useHeaderRightButton';
import type { Id } from '../../http/types';
import { useAuth } from '../../login/useAuth';
import { useRepairNavigation } from '../../navigation/useRepairNavigation';
import { allContacts, useContractDelete, useContractList } from '../contactApi';
import { type ShopContactRecord, useShopContactStore } from '../useShopContactStore';

/**
 * Made once, outside the component: the header hook has the icon among its effect's dependencies,
 * so a new element on each render would set the header again each time.
 */
const addIcon = (
  <Image source={require('@/assets/images/vorta-device-add.png')} style={{ width: 20, height: 20 }} />
);

/** The people whom an engineer can call; a press picks one for the repair request beneath. */
export function ContactListScreen() {
  const navigation = useRepairNavigation();
  const { leave } = useOwnStack();
  const shopId = useAuth((state) => state.shopId);
  // `allContacts` makes a new object on each render, but query keys are compared by content, so
  // the same shop stays the same query.
  const { data, isFetching } = useContractList(allContacts(shopId));
  const { mutateAsync: remove } = useContractDelete();
  // Ids whose deletion is under way. A ref shows a change at once, even to a second swipe that
  // comes before the next render.
  const leaving = useRef(new Set<Id>());
  useHeaderRightButton({
    icon: addIcon,
    title: '新增',
    onPress: () => navigation.navigate('contract-detail', { type: 'add' }),
  });

  const pick = (contact: ShopContactRecord) => {
    // A second tap comes while the screen slides away.
    if (!navigation.isFocused()) return;
    // Stored before leaving, so that the contact is already there when the screen beneath shows
    // again.
    useShopContactStore.getState().setShopContactInfo(contact);
    leave();
  };

  // A second swipe on the same contact does nothing while the first request runs. As the failure
  // is caught, the id is taken out again either way, and a contact that could not be deleted can
  // be swiped once more.
  const drop = async ({ id }: ShopContactRecord) => {
    if (leaving.current.has(id)) return;
    leaving.current.add(id);
    // A failure has been told.
    await remove({ id }).catch(() => {});
    leaving.current.delete(id);
  };

  // `isFetching` is also true while a list that was shown before loads again, so the rows give way
  // to the spinner then, too, and no outdated contact can be pressed.
  if (isFetching) return <Loading className="flex-1 justify-center" />;
  // The pencil lies inside the row's own pressable. The inner one takes the touch, so editing does
  // not pick the contact as well. The whole item is spread into the route, from which the form
  // fills its fields.
  return (
    <SwipeActionProvider>
      <FlatList
        className="flex-1 bg-panel"
        contentContainerClassName="gap-3 p-4"
        data={data?.records ?? []}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={<VortaEmpty emptyTitle="联系人为空" />}
        renderItem={({ item }) => (
          <SwipeAction enableLeftSwipe={false} onRightAction={() => drop(item)}>
            <Pressable
              // The button inside could not be reached by a screen reader.
              accessible={false}
              className="-m-3 min-h-20 flex-row items-center gap-3 bg-white px-7"
              onPress={() => pick(item)}
            >
              <View className="flex-1 flex-row gap-3">
                <Text className="shrink font-medium" numberOfLines={1}>
                  {item.shopContact}
                </Text>
                <Text className="font-medium">{item.shopContactMobile}</Text>
              </View>
              <Pressable
                role="button"
                aria-label="编辑"
                hitSlop={12}
                onPress={() => navigation.navigate('contract-detail', { type: 'edit', ...item })}
              >
                <Icon name="vorta-pencil" />
              </Pressable>
            </Pressable>
          </SwipeAction>
        )}
      />
    </SwipeActionProvider>
  );
}
