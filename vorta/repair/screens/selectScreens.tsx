import { DeviceRegister, DeviceSearch, FacilityRegister, FacilitySearch } from '../../equipment/registers';
import type { ShopDevice } from '../../equipment/types';
import { useRepairNavigation } from '../../navigation/useRepairNavigation';
import { tellRefused } from '../tellRefused';

const refusals = {
  'device-repair': '设备服务质保期已过，平台暂不提供维修服务，请门店自行维修。',
  'facility-repair': '设施服务质保期已过，平台暂不提供维修服务，请门店自行维修。',
};

/** Opens the repair form of an asset, or says why there is none; a search has one text for all. */
const useRepairOf = (route: keyof typeof refusals, isSearch = false) => {
  const navigation = useRepairNavigation();
  return (asset: ShopDevice) => {
    if (asset.allowReport) navigation.navigate(route, asset);
    else tellRefused(isSearch ? refusals[route] : asset.tips);
  };
};

export const SelectDeviceScreen = () => (
  <DeviceRegister search="device-repair-search" onPress={useRepairOf('device-repair')} />
);

export const DeviceRepairSearchScreen = () => <DeviceSearch onPress={useRepairOf('device-repair', true)} />;

export const SelectFacilityScreen = () => (
  <FacilityRegister
    screenName="select-facility"
    search="facility-repair-search"
    onPress={useRepairOf('facility-repair')}
  />
);

export const FacilityRepairSearchScreen = () => (
  <FacilitySearch onPress={useRepairOf('facility-repair', true)} />
);
