import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { CategoryList, findByName, SearchBar, SearchList } from '../../assets/AssetGrid';
import { useDeviceSearch, useShopDevice } from '../../assets/repairDeviceApi';
import { useCategoryFacilities } from '../../assets/repairFacilityApi';
import type { ShopDevice } from '../../assets/types';
import { useFacilitySearchFilter } from '../../assets/useFacilitySearchFilter';
import { useAuth } from '../../login/useAuth';
import type { RepairParams } from '../../navigation/params';
import { tellRefused } from '../tellRefused';

const refusals = {
  'device-repair': '设备服务质保期已过，平台暂不提供维修服务，请门店自行维修。',
  'facility-repair': '设施服务质保期已过，平台暂不提供维修服务，请门店自行维修。',
};

/** Opens the repair form of an asset, or says why there is none; `search` has one text for all. */
const useRepairOf = (route: keyof typeof refusals, isSearch = false) => {
  const navigation = useNavigation<NavigationProp<RepairParams>>();
  return (asset: ShopDevice) => {
    if (asset.allowReport) navigation.navigate(route, asset);
    else tellRefused(isSearch ? refusals[route] : asset.tips);
  };
};

export function SelectDeviceScreen() {
  const navigation = useNavigation<NavigationProp<RepairParams>>();
  const shopId = useAuth((state) => state.shopId);
  const { data, isFetching, refetch } = useShopDevice({ shopId });
  const open = useRepairOf('device-repair');
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设备名称" onPress={() => navigation.navigate('device-repair-search')} />
      <CategoryList
        categories={data ?? []}
        emptyTitle="暂无设备"
        isLoading={isFetching}
        onRefresh={refetch}
        onPress={open}
      />
    </View>
  );
}

export function DeviceRepairSearchScreen() {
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
      onPress={useRepairOf('device-repair', true)}
    />
  );
}

export function SelectFacilityScreen() {
  const navigation = useNavigation<NavigationProp<RepairParams>>();
  const { loading, onRefresh, isRefetching, categoryWithFacilityList } =
    useCategoryFacilities('select-facility');
  const open = useRepairOf('facility-repair');
  return (
    <View className="flex-1 bg-panel">
      <SearchBar placeholder="请输入设施名称" onPress={() => navigation.navigate('facility-repair-search')} />
      <CategoryList
        categories={categoryWithFacilityList}
        emptyTitle="暂无设施"
        isLoading={loading}
        isRefreshing={isRefetching}
        onRefresh={onRefresh}
        onPress={open}
      />
    </View>
  );
}

export function FacilityRepairSearchScreen() {
  const { loading, inputValue, facilityList, handleInputChange } = useFacilitySearchFilter();
  return (
    <SearchList
      placeholder="请输入设施名称"
      emptyTitle="暂无设施"
      text={inputValue}
      onChangeText={handleInputChange}
      assets={facilityList}
      isLoading={loading}
      onPress={useRepairOf('facility-repair', true)}
    />
  );
}
