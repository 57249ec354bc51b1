import type { ShopContactRecord } from '../contacts/useShopContactStore';
import type { LibraryDevice, ShopDevice, ShopFacility } from '../equipment/types';
import type { Id } from '../http/types';

/** What every screen may receive from the app's start. */
interface StartParams {
  /** Set when a notification started the app: the first screens then leave it instead of going back. */
  quit?: string;
}

/** The routes of the repair app, with what each is opened with. A type, so that the navigator takes it. */
export type RepairParams = {
  home: undefined;
  'shop-device': undefined;
  'shop-device-search': undefined;
  'select-device': undefined;
  /** The chosen device, whole. */
  'device-repair': ShopDevice;
  'device-repair-search': undefined;
  /** The chosen device of the library, whole. */
  'device-bind': LibraryDevice;
  'device-detail': { id: Id };
  'device-library': undefined;
  'device-library-search': undefined;
  /** The contact to change; none to add one. */
  'contract-detail': { type: 'add' | 'edit' } & Partial<ShopContactRecord>;
  'device-repair-result': { orderId: Id; type: number };
  'audit-list': undefined;
  'task-order': undefined;
  'audit-detail': { id: Id; tabName?: string } & StartParams;
  'work-list': undefined;
  'work-order-detail': { id: Id } & StartParams;
  'work-order-reject': { id: Id };
  'estimate-reject': { id: Id; billType: string };
  acceptance: { id: Id } & StartParams;
  'acceptance-reject': { id: Id };
  'shop-facility': undefined;
  'shop-facility-search': undefined;
  'select-facility': undefined;
  'facility-repair-search': undefined;
  /** The chosen facility, whole. */
  'facility-repair': ShopFacility;
  'facility-detail': { id: Id };
  'estimated-detail': { id: Id };
  'contract-list': undefined;
};

export type RepairRoute = keyof RepairParams;
