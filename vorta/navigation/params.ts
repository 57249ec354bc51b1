/** What every screen may receive from the app's start. */
interface StartParams {
  /** Set when a notification started the app: the first screens then leave it instead of going back. */
  quit?: string;
}

/** Ids come as texts from the host and as numbers from the lists. */
type Id = string | number;

/** The routes of the repair app, with what each is opened with. A type, so that the navigator takes it. */
export type RepairParams = {
  home: undefined;
  'shop-device': undefined;
  'shop-device-search': undefined;
  'select-device': undefined;
  /** The chosen device, whole. */
  'device-repair': object;
  'device-repair-search': undefined;
  /** The chosen device of the library, whole. */
  'device-bind': object;
  'device-detail': { id: Id };
  'device-library': undefined;
  'device-library-search': undefined;
  /** A contact to change; without one a new contact is made. */
  'contract-detail': object | undefined;
  'device-repair-result': { orderId: Id; type: number };
  'audit-list': undefined;
  'task-order': undefined;
  'audit-detail': { id: Id; tabName?: string } & StartParams;
  'work-list': undefined;
  'work-order-detail': { id: Id } & StartParams;
  'work-order-reject': { id: Id };
  'estimate-reject': { id: Id; billType: number };
  acceptance: { id: Id } & StartParams;
  'acceptance-reject': { id: Id };
  'shop-facility': undefined;
  'shop-facility-search': undefined;
  'select-facility': undefined;
  'facility-repair-search': undefined;
  /** The chosen facility, whole. */
  'facility-repair': object;
  'facility-detail': { id: Id };
  'estimated-detail': { id: Id };
  'contract-list': undefined;
};

export type RepairRoute = keyof RepairParams;
