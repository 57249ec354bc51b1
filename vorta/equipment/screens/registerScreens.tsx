/*
 * Puts the registers, the searches and the device library on screens and decides where a press
 * leads. In the shop's own lists a press opens the detail of the device or facility; in the
 * library it opens the binding of the chosen model. The library screens share `useBinding` for
 * their rows and `keyOf` for the keys. One shows models by category, the other filters a flat list
 * by name.
 */
import { useRef, useState } from 'react';
import { FlatList, Image, View } from 'react-native';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { SearchInput } from '@/ui/components/input/SearchInput';
import { Loading } from '@/ui/components/loading/Loading';
import { useListStart } from '@/ui/hooks/useListStart';
import { useHeaderRightButton } from '../../components/useHeaderRightButton';
import type { Id } from '../../http/types';
import { useRepairNavigation } from '../../navigation/useRepairNavigation';
import { findByName, SearchBar } from '../assetLists';
import { CategoryItem, CategoryPanel, LibraryDeviceItem } from '../library';
import { DeviceRegister, DeviceSearch, FacilityRegister, FacilitySearch } from '../registers';
import { useDeviceLibrary, useDeviceLibrarySearch } from '../repairDeviceApi';
import type { LibraryDevice } from '../types';

/**
 * Made once for the module, so the header button gets the same element on each render.
 */
const addIcon = (
  <Image source={require('@/assets/images/vorta-device-add.png')} style={{ width: 16, height: 16 }} />
);

export function ShopDeviceScreen() {
  const navigation = useRepairNavigation();
  useHeaderRightButton({
    icon: addIcon,
    title: '添加设备',
    onPress: () => navigation.navigate('device-library'),
  });
  return (
    <DeviceRegister
      search="shop-device-search"
      onPress={(device) => navigation.navigate('device-detail', device)}
    />
  );
}

export function ShopDeviceSearchScreen() {
  const navigation = useRepairNavigation();
  return <DeviceSearch onPress={(device) => navigation.navigate('device-detail', device)} />;
}

export function ShopFacilityScreen() {
  const navigation = useRepairNavigation();
  return (
    <FacilityRegister
      screenName="shop-facility"
      search="shop-facility-search"
      onPress={(facility) => navigation.navigate('facility-detail', facility)}
    />
  );
}

export function ShopFacilitySearchScreen() {
  const navigation = useRepairNavigation();
  return <FacilitySearch onPress={(facility) => navigation.navigate('facility-detail', facility)} />;
}

const keyOf = ({ fnumber }: LibraryDevice) => fnumber;

/**
 * A hook because the row needs navigation; it returns a function that fits `renderItem`. The whole
 * item becomes the params of 'device-bind', where `fnumber` is read.
 */
const useBinding = () => {
  const navigation = useRepairNavigation();
  return ({ item }: { item: LibraryDevice }) => (
    <LibraryDeviceItem item={item} onPress={() => navigation.navigate('device-bind', item)} />
  );
};

export function DeviceLibraryScreen() {
  const navigation = useRepairNavigation();
  const { data, isLoading } = useDeviceLibrary();
  const [chosenId, setChosenId] = useState<Id>();
  const products = useRef<FlatList<LibraryDevice>>(null);
  const renderItem = useBinding();
  // Looked up by id on each render, so reloaded data shows up at once. With categories A and B, no
  // choice gives A and B's id gives B; an id that is no longer there falls back to A, and without
  // data the result is `undefined`.
  const chosen = data?.find(({ categoryId }) => categoryId === chosenId) ?? data?.[0];
  const choose = (id: Id) => {
    setChosenId(id);
    // The product list stays mounted when the category changes, so without this the new products
    // would appear at the old scroll position. The ref is null until a list is attached.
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
          // Compares with `chosen` and not with `chosenId`, so the first category is marked before
          // anything has been pressed.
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
  // Takes no search text: the whole list is loaded, and `findByName` narrows it as the user types.
  const { data, isLoading } = useDeviceLibrarySearch();
  const renderItem = useBinding();
  const list = useListStart(text);
  // The empty notice needs loaded models, so it means that none matches the text, not that the
  // library is empty or failed to load. With `handled`, a tap on a row works while the keyboard is
  // open; by default the first tap would just close the keyboard.
  return (
    <View className="flex-1 bg-panel">
      <View className="px-4 py-3">
        <SearchInput autoFocus placeholder="请输入设备名称" value={text} onChangeText={setText} />
      </View>
      {isLoading ? (
        <Loading className="flex-1 justify-center" />
      ) : (
        <FlatList
          ref={list}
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
