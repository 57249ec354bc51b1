/** Whether the user may sign here. */
export enum Status {
  /** The phone is at the shop, or the shop's recorded place was reported as wrong. */
  UNCHECK = 0,
  /** A photo waits to be confirmed. */
  CHECKOUT = 1,
  /** The phone is elsewhere, or nobody knows where. */
  CHECKOUT_FAILED = 2,
}

/** A point on the map; services send coordinates as numbers or as text. */
export interface SignPoint {
  latitude?: number | string;
  longitude?: number | string;
}

/** What the kit reads of the shop that the user signs at. */
export interface SignShopInfo {
  shopId?: number | string;
  shopName?: string;
  shopType?: string;
  shopAddress?: string;
  shopAddressLatitude?: number | string;
  shopAddressLongitude?: number | string;
  /** How far from the shop the user may be, in metres. */
  shopSignedDistance?: number | string;
  headMobile?: string;
  shopPhone?: string;
}

/** Kept by each screen on which a user signs. */
export interface CheckoutState {
  /** The point that is sent as the place of signing. */
  currentLocation: SignPoint | null;
  /** From the phone to that point, in metres. */
  distance?: number;
  /** Null once the screen's provider is gone. */
  status: Status | null;
  /** Whether the sheet is open on which a wrong address is reported. */
  show: boolean;
}

export type CheckoutAction =
  | { type: 'SET_CURRENT_LOCATION'; payload: SignPoint | null }
  | { type: 'SET_DISTANCE'; payload?: number }
  | { type: 'SET_STATUS'; payload: Status | null }
  | { type: 'SET_SHOW'; payload: boolean };

export const initialState: CheckoutState = {
  currentLocation: null,
  status: Status.CHECKOUT_FAILED,
  show: false,
};

export const reducer = (state: CheckoutState, action: CheckoutAction): CheckoutState => {
  switch (action.type) {
    case 'SET_CURRENT_LOCATION':
      return { ...state, currentLocation: action.payload };
    case 'SET_DISTANCE':
      return { ...state, distance: action.payload };
    case 'SET_STATUS':
      return { ...state, status: action.payload };
    case 'SET_SHOW':
      return { ...state, show: action.payload };
    default:
      return { ...state };
  }
};
