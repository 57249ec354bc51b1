import type { Id, RepairFile } from '../http/types';

/** The kinds of assets that the warranty check knows. */
export enum WarrantyQueryType {
  DEVICE = 1,
  FACILITY = 2,
}

/** A device or a facility that the shop has registered. */
interface ShopAsset {
  id: Id;
  name: string;
  pic?: string;
  inWarranty?: boolean;
  /** Whether a repair may be asked for; `tips` says why not. */
  allowReport?: boolean;
  tips?: string;
  /** The number of the model in the goods register. */
  fnumber?: string;
}

export type ShopDevice = ShopAsset;
export type ShopFacility = ShopAsset;

/** A model that a shop can register as its own. */
export interface LibraryDevice {
  fnumber: string;
  name: string;
  pic?: string;
  brand?: string;
  model?: string;
  provider?: string;
  /** In days. */
  warranty?: number;
}

interface Category {
  categoryId: Id;
  categoryName: string;
}

export interface MaterialCategory<Device = ShopDevice> extends Category {
  devices?: Device[];
  facility?: ShopFacility[];
}

/** A stored photo of an asset. */
export interface MaterialPic extends RepairFile {
  id?: Id;
}

export interface DeviceDetail {
  name?: string;
  pic?: string;
  provider?: string;
  brand?: string;
  model?: string;
  snCode?: string;
  /** In days, from `activeTime` on. */
  warranty?: number;
  activeTime?: string;
  inWarranty?: boolean;
  deviceMainPic?: MaterialPic;
  deviceNamePlatePic?: MaterialPic;
  deviceOtherPic?: MaterialPic;
}

export interface FacilityDetail {
  name?: string;
  pic?: string;
  fnumber?: string;
  /** In days, from `completeTime` on. */
  warranty?: number;
  completeTime?: string;
  inWarranty?: boolean;
  facilityMainPic?: MaterialPic;
  facilityOtherPic?: MaterialPic;
}

export interface DictEntry {
  enumCode: string;
  enumValue: string;
}

/** A kind of fault that a model can have. */
export interface RepairTag {
  repairTypeId: number;
  repairTypeName: string;
}

export interface RepairShopInfo {
  shopName?: string;
  contact?: string;
  contactMobile?: string;
  address?: string;
}

/** What a repair form shows of the asset and the shop. */
export interface RepairInfo {
  deviceDetail?: DeviceDetail;
  facilityDetail?: FacilityDetail;
  shopContactInfo: RepairShopInfo;
  repairTags: RepairTag[];
  /** Whether a part of it could not be loaded. */
  isIncomplete: boolean;
}

export interface WarrantyCheck {
  warrantyType?: string;
}

export interface MaterialChangeRecord {
  createUserName?: string;
  createTime?: string;
  content?: string;
  reason?: string;
  files?: RepairFile[];
}

/** A new order as the repair forms send it. */
export interface RepairRequest {
  shopContact?: string;
  shopContactMobile?: string;
  shopContactId?: Id;
  repairTypes: RepairTag[];
  repairDesc?: string;
  files: RepairFile[];
  priority?: Id;
  serviceType?: string;
  shopId?: Id;
  title?: string;
  pic?: string;
  warrantyType?: string;
}
