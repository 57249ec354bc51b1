import { noop } from 'es-toolkit';
import { createContext, type Dispatch, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useLocation } from '@/shell/location/useLocation';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { useInsets } from '@/ui/hooks/useInsets';
import { type CheckoutAction, type CheckoutState, type SignShopInfo, Status } from './checkoutState';
import { measurePlace, placeOfPhone, radiusOf } from './measurePlace';

interface CheckoutContextValue extends CheckoutState {
  /** What the distance alone says; a report of the shop's place may have changed `status` since. */
  checkoutStatus: Status | null;
  /** No point has been chosen on the map. */
  disabled: boolean;
  /** What the user does here: "签到" or "签离". */
  title: string;
  setShow: (show: boolean) => void;
  setStatus: (status: Status | null) => void;
  onCloseBottomSheet: () => void;
}

const CheckoutContext = createContext<CheckoutContextValue>({
  currentLocation: null,
  show: false,
  distance: 0,
  disabled: false,
  status: Status.CHECKOUT_FAILED,
  checkoutStatus: null,
  title: '签到',
  setShow: noop,
  setStatus: noop,
  onCloseBottomSheet: noop,
});

export const useCheckoutContext = () => useContext(CheckoutContext);

interface CheckoutContextProviderProps {
  shopInfo?: SignShopInfo;
  state: CheckoutState;
  dispatch: Dispatch<CheckoutAction>;
  title: string;
  /** When the screen was opened, or returned to after more than an hour; in epoch milliseconds. */
  openedAt: number;
  children: ReactNode;
}

/** Keeps a screen's state in step with where the phone is and which point the user has chosen on the map. */
export function CheckoutContextProvider({
  shopInfo,
  state,
  dispatch,
  title,
  openedAt,
  children,
}: CheckoutContextProviderProps) {
  const { bottom } = useInsets();
  useFreshLocation();
  const location = useLocation(placeOfPhone(openedAt));
  const chosen = useLocation(({ selectedLocation }) => selectedLocation);
  const { checkoutStatus, point, distance } = measurePlace(location, shopInfo, chosen);
  const { latitude, longitude } = point ?? {};
  const isNearPoint = distance <= radiusOf(shopInfo?.shopSignedDistance);

  // On changed numbers, not on new records: each dispatch draws the screen anew.
  useEffect(() => {
    dispatch({ type: 'SET_CURRENT_LOCATION', payload: { latitude, longitude } });
    dispatch({ type: 'SET_DISTANCE', payload: distance });
  }, [dispatch, latitude, longitude, distance]);

  // A phone that stands still is found some metres off each time, which takes no report of the shop's place back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what takes it back is another point, or a phone far from it.
  useEffect(() => {
    dispatch({ type: 'SET_STATUS', payload: checkoutStatus });
  }, [dispatch, latitude, longitude, isNearPoint, checkoutStatus]);

  const disabled = chosen?.latitude === undefined || chosen.longitude === undefined;
  // Whoever turns out to be at the shop has nothing to report, unless they have begun to.
  const isDone = checkoutStatus === Status.UNCHECK && disabled;
  useEffect(() => {
    if (isDone) dispatch({ type: 'SET_SHOW', payload: false });
  }, [dispatch, isDone]);

  useEffect(
    () => () => {
      dispatch({ type: 'SET_STATUS', payload: null });
      // The next screen must not begin with the point that was chosen for this one.
      const { setLocationInfo, setSelectedLocation } = useLocation.getState();
      setLocationInfo({});
      setSelectedLocation(null);
    },
    [dispatch],
  );

  const value = useMemo(() => {
    const setShow = (show: boolean) => dispatch({ type: 'SET_SHOW', payload: show });
    return {
      ...state,
      distance,
      checkoutStatus,
      disabled,
      title,
      setShow,
      setStatus: (status: Status | null) => dispatch({ type: 'SET_STATUS', payload: status }),
      onCloseBottomSheet: () => setShow(false),
    };
  }, [state, distance, checkoutStatus, disabled, title, dispatch]);

  return (
    <CheckoutContext value={value}>
      <View className="flex-1 bg-page" style={{ paddingBottom: bottom }}>
        {children}
      </View>
    </CheckoutContext>
  );
}
