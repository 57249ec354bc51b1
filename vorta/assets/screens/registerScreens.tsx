/*
 * Lets a shop browse and search its devices and facilities, and pick a model from the library to
 * register. The lists lead to their search screens and to a detail; the library and its search
 * lead to `device-bind` through the shared `useBinding`. Server data comes from the query hooks,
 * while the screens themselves hold at most a search text or a chosen category. The chosen asset
 * travels as the parameters of the next route.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, Image, View } from 'react-native';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { SearchInput } from '@/ui/components/input/SearchInput';
import { Loading } from '@/ui/components/loading/Loading';
import { useHeaderRightButton } from '../../components/useHeaderRightButton';
import { useAuth } from '../../login/useAuth';
import type { RepairParams } from '../../navigation/params';
import type { Id } from '../../orders/types';
import { CategoryList, findByName, SearchBar, SearchList } from '../AssetGrid';
import { CategoryItem, CategoryPanel, LibraryDeviceItem } from '../library';
import { useDeviceLibrary, useDeviceLibrarySearch, useDeviceSearch, useShopDevice } from '../repairDeviceApi';
import { useCategoryFacilities } from '../repairFacilityApi';
import type { LibraryDevice } from '../types';
import { useFacilitySearchFilter } from '../useFacilitySearchFilter';

/**
 * Typed with the route parameters, so a wrong route name or a missing parameter fails the type
 * check.
 */
const useRepairNavigation = () => useNavigation<NavigationProp<RepairParams>>();

const addIcon = (
  <Image source={require('@/assets/images/vorta-device-add.png')} style={{ width: 16, height: 16 }} />
);

/** The devices that the shop has registered. */
export function ShopDeviceScreen() {
  const navigation = useRepairNavigation();
  const shopId = useAuth((state) => state.shopId);
  // `isFetching` is also true while data that is already shown is loaded again, so a pull to
  // refresh counts as loading in this list.
  const { data, isFetching, refetch } = useShopDevice({ shopId });
  useHeaderRightButton({
    icon: addIcon,
    title: '添加设备',
    onPress: () => navigation.navigate('device-library'),
  });
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设备名称" onPress={() => navigation.navigate('shop-device-search')} />
      <CategoryList
        categories={data ?? []}
        emptyTitle="暂无设备"
        isLoading={isFetching}
        onRefresh={refetch}
        onPress={(device) => navigation.navigate('device-detail', device)}
      />
    </View>
  );
}

/**
 * The query depends on the shop alone. Typing narrows the loaded devices by name and sends no
 * request.
 */
export function ShopDeviceSearchScreen() {
  const navigation = useRepairNavigation();
  const shopId = useAuth((state) => state.shopId);
  const [text, setText] = useState('');
  const { data, isFetching } = useDeviceSearch({ shopId });
  return (
    <SearchList
      placeholder="请输入设备名称"
      emptyTitle="暂无设备"
      text={text}
      onChangeText={setText}
      assets={findByName(data, text)}
      isLoading={isFetching}
      onPress={(device) => navigation.navigate('device-detail', device)}
    />
  );
}

/** The facilities of the shop. */
export function ShopFacilityScreen() {
  const navigation = useRepairNavigation();
  // Here the first load and a refresh are told apart, unlike in the device list, and reach
  // CategoryList as two flags.
  const { loading, onRefresh, isRefetching, categoryWithFacilityList } =
    useCategoryFacilities('shop-facility');
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设施名称" onPress={() => navigation.navigate('shop-facility-search')} />
      <CategoryList
        categories={categoryWithFacilityList}
        emptyTitle="暂无设施"
        isLoading={loading}
        isRefreshing={isRefetching}
        onRefresh={onRefresh}
        onPress={(facility) => navigation.navigate('facility-detail', facility)}
      />
    </View>
  );
}

export function ShopFacilitySearchScreen() {
  const navigation = useRepairNavigation();
  // The hook owns both the text and the filtered list, so this screen needs no state and no
  // `findByName`.
  const { loading, inputValue, facilityList, handleInputChange } = useFacilitySearchFilter();
  return (
    <SearchList
      placeholder="请输入设施名称"
      emptyTitle="暂无设施"
      text={inputValue}
      onChangeText={handleInputChange}
      assets={facilityList}
      isLoading={loading}
      onPress={(facility) => navigation.navigate('facility-detail', facility)}
    />
  );
}

/**
 * The number is the list key, so it has to be unique among the models shown together.
 */
const keyOf = ({ fnumber }: LibraryDevice) => fnumber;

/**
 * Gives both library lists the same `renderItem`. It is a hook because the press needs the
 * navigation of the screen that calls it.
 */
const useBinding = () => {
  const navigation = useRepairNavigation();
  return ({ item }: { item: LibraryDevice }) => (
    <LibraryDeviceItem item={item} onPress={() => navigation.navigate('device-bind', item)} />
  );
};

/** The models that a shop can register, by category. */
export function DeviceLibraryScreen() {
  const navigation = useRepairNavigation();
  const { data, isLoading } = useDeviceLibrary();
  const [chosenId, setChosenId] = useState<Id>();
  const products = useRef<FlatList<LibraryDevice>>(null);
  const renderItem = useBinding();
  // Falls back to the first category until one is pressed, and again if a reload no longer brings
  // the pressed one. With categories 3 and 5, nothing pressed shows 3, pressing 5 shows 5, and a
  // reload without 5 shows 3. Without data it is undefined and the product list is empty.
  const chosen = data?.find(({ categoryId }) => categoryId === chosenId) ?? data?.[0];
  // The same product list serves all categories, so without the scroll a new category would open
  // at the offset of the one before.
  const choose = (id: Id) => {
    setChosenId(id);
    products.current?.scrollToOffset({ offset: 0, animated: true });
  };
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设备名称" onPress={() => navigation.navigate('device-library-search')} />
      <CategoryPanel
        loading={isLoading}
        isEmpty={!data?.length}
        productRef={products}
        categoryProps={{
          data,
          keyExtractor: ({ categoryId }) => String(categoryId),
          // Selection is compared with `chosen`, not `chosenId`, so the first category is marked
          // even before a press.
          renderItem: ({ item }) => (
            <CategoryItem item={item} isSelected={item.categoryId === chosen?.categoryId} onPress={choose} />
          ),
        }}
        productListProps={{ data: chosen?.devices ?? [], keyExtractor: keyOf, renderItem }}
      />
    </View>
  );
}

export function DeviceLibrarySearchScreen() {
  const [text, setText] = useState('');
  const { data, isLoading } = useDeviceLibrarySearch();
  const renderItem = useBinding();
  // The empty notice appears only when models were loaded and none matches the text; without
  // models the list stays blank. Handled taps let a press on a model work while the keyboard is
  // open, instead of merely closing it.
  return (
    <View className="flex-1 bg-panel">
      <View className="px-4 py-3">
        <SearchInput autoFocus placeholder="请输入设备名称" value={text} onChangeText={setText} />
      </View>
      {isLoading ? (
        <Loading className="flex-1 justify-center" />
      ) : (
        <FlatList
          className="mx-4 mb-4 rounded-lg bg-white"
          data={findByName(data, text)}
          keyExtractor={keyOf}
          keyboardShouldPersistTaps="handled"
          renderItem={renderItem}
          ListEmptyComponent={data?.length ? <VortaEmpty className="mt-10 pb-10" /> : null}
        />
      )}
    </View>
  );
}
