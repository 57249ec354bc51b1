/*
 * Lists and searches a shop's devices and facilities, and leaves to the caller, through `onPress`,
 * what a press on an entry does. The two registers show assets by category and lead to a search
 * screen whose route the caller names. The two searches hand an already filtered list to
 * `SearchList`. The device parts take the shop from the login state themselves, while the facility
 * parts leave that to their hooks.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAuth } from '../login/useAuth';
import { useRepairNavigation } from '../navigation/useRepairNavigation';
import { CategoryList, findByName, SearchBar, SearchList } from './assetLists';
import { useDeviceSearch, useShopDevice } from './repairDeviceApi';
import { useCategoryFacilities } from './repairFacilityApi';
import type { ShopDevice, ShopFacility } from './types';
import { useFacilitySearchFilter } from './useFacilitySearchFilter';

interface DeviceRegisterProps {
  /** Finds the same devices by name. */
  search: 'shop-device-search' | 'device-repair-search';
  onPress: (device: ShopDevice) => void;
}

export function DeviceRegister({ search, onPress }: DeviceRegisterProps) {
  const navigation = useRepairNavigation();
  const shopId = useAuth((state) => state.shopId);
  const { data, isFetching, refetch } = useShopDevice({ shopId });
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设备名称" onPress={() => navigation.navigate(search)} />
      <CategoryList
        categories={data ?? []}
        emptyTitle="暂无设备"
        isLoading={isFetching}
        onRefresh={refetch}
        onPress={onPress}
      />
    </View>
  );
}

export function DeviceSearch({ onPress }: Pick<DeviceRegisterProps, 'onPress'>) {
  const shopId = useAuth((state) => state.shopId);
  const [text, setText] = useState('');
  // The request depends on the shop alone. Typing changes `text`, and `findByName` then filters
  // what is already loaded, so no request is sent per letter.
  const { data, isFetching } = useDeviceSearch({ shopId });
  return (
    <SearchList
      placeholder="请输入设备名称"
      emptyTitle="暂无设备"
      returnKeyType="done"
      text={text}
      onChangeText={setText}
      assets={findByName(data, text)}
      isLoading={isFetching}
      onPress={onPress}
    />
  );
}

interface FacilityRegisterProps {
  /** Its list is kept apart from the other screen's. */
  screenName: 'shop-facility' | 'select-facility';
  /**
   * Has to belong to the same flow as `onPress`, since the search screen handles its presses on
   * its own.
   */
  search: 'shop-facility-search' | 'facility-repair-search';
  onPress: (facility: ShopFacility) => void;
}

export function FacilityRegister({ screenName, search, onPress }: FacilityRegisterProps) {
  const navigation = useRepairNavigation();
  // The name goes into the query key: for shop 7 the cache holds ['shop-facility', 7] and
  // ['select-facility', 7], and a refresh here reloads just one of them.
  const { loading, onRefresh, isRefetching, categoryWithFacilityList } = useCategoryFacilities(screenName);
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设施名称" onPress={() => navigation.navigate(search)} />
      <CategoryList
        categories={categoryWithFacilityList}
        emptyTitle="暂无设施"
        isLoading={loading}
        isRefreshing={isRefetching}
        onRefresh={onRefresh}
        onPress={onPress}
      />
    </View>
  );
}

export function FacilitySearch({ onPress }: Pick<FacilityRegisterProps, 'onPress'>) {
  // Holds no state of its own, unlike `DeviceSearch`: the hook owns the text and returns the list
  // that goes with it.
  const { loading, inputValue, facilityList, handleInputChange } = useFacilitySearchFilter();
  return (
    <SearchList
      placeholder="请输入设施名称"
      emptyTitle="暂无设施"
      text={inputValue}
      onChangeText={handleInputChange}
      assets={facilityList}
      isLoading={loading}
      onPress={onPress}
    />
  );
}
