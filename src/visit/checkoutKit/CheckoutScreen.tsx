import type { UseQueryResult } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { useAppState } from '@/shell/hooks/useAppState';
import { getDistance } from '@/shell/location/getDistance';
import { useLocation } from '@/shell/location/useLocation';
import { usePositioning } from '@/shell/location/usePositioning';
import type { UploadedFile } from '@/shell/media/types';
import { Loading } from '@/ui/components/loading/Loading';
import { useLatest } from '@/ui/hooks/useLatest';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { AddressFeedback } from '../checkoutApi/checkoutApi';
import { CheckoutBottomSheet } from './CheckoutBottomSheet';
import { CheckoutContextProvider } from './CheckoutContext';
import { CheckoutFooter } from './CheckoutFooter';
import { CheckoutPhotograph } from './CheckoutPhotograph';
import { CheckoutShopInfo } from './CheckoutShopInfo';
import {
  type CheckoutState,
  initialState,
  reducer,
  type SignPoint,
  type SignShopInfo,
  Status,
} from './checkoutState';
import { hour, placeOfPhone, radiusOf } from './measurePlace';

/** Where the user signs, as it stands when they confirm the photo. */
export type SignPlace = Pick<CheckoutState, 'currentLocation' | 'distance'>;

interface CheckoutScreenProps {
  /** What the user does here: "签到" or "签离". */
  title: string;
  shopInfo?: SignShopInfo;
  /** What has to be loaded before the user can sign. */
  queries: Pick<UseQueryResult, 'isLoading' | 'isLoadingError' | 'refetch'>[];
  /** Within which a reported place is accepted, where that is not the shop's own radius. */
  feedbackRadius?: SignShopInfo['shopSignedDistance'];
  reportAddress: (address: AddressFeedback) => Promise<unknown>;
  onConfirm: (photo: UploadedFile, place: SignPlace) => Promise<unknown>;
}

/** A screen on which a user signs in at a shop or out of it. */
export function CheckoutScreen({
  title,
  shopInfo,
  queries,
  feedbackRadius = shopInfo?.shopSignedDistance,
  reportAddress,
  onConfirm,
}: CheckoutScreenProps) {
  const [state, dispatch] = useReducer(reducer, initialState);
  const latest = useLatest(state);
  const [openedAt, setOpenedAt] = useState(Date.now);
  const { onAuthorizationPosition } = usePositioning();
  useAppState(
    usePersistFn((state) => {
      if (state !== 'active' || Date.now() - openedAt <= hour) return;
      // Who comes back that late may be elsewhere, as if they had opened the screen anew.
      setOpenedAt(Date.now());
      onAuthorizationPosition();
    }),
  );

  /** Whether the phone is near enough to the point that the user has chosen on the map, wherever the shop is. */
  const isNear = (point: SignPoint) =>
    getDistance(placeOfPhone(openedAt)(useLocation.getState()), point) <= radiusOf(feedbackRadius);

  const reportPlace = async () => {
    const { selectedLocation, locationInfo } = useLocation.getState();
    if (selectedLocation && isNear(selectedLocation)) {
      await reportAddress({
        longitude: selectedLocation.longitude,
        latitude: selectedLocation.latitude,
        address: locationInfo.address,
        title: locationInfo.name,
        shopId: shopInfo?.shopId,
      });
      // The phone may have been found elsewhere meanwhile, or another point chosen.
      const isSamePlace = useLocation.getState().selectedLocation === selectedLocation;
      if (isSamePlace && isNear(selectedLocation)) dispatch({ type: 'SET_STATUS', payload: Status.UNCHECK });
    }
    dispatch({ type: 'SET_SHOW', payload: false });
  };

  if (queries.some(({ isLoading }) => isLoading)) {
    return <Loading className="flex-1 justify-center bg-white" />;
  }
  const failed = queries.filter(({ isLoadingError }) => isLoadingError);
  if (failed.length) {
    const reload = () => {
      for (const { refetch } of failed) refetch();
    };
    return <LoadFailure reason="门店信息加载失败" onReload={reload} />;
  }
  return (
    <CheckoutContextProvider
      title={title}
      openedAt={openedAt}
      shopInfo={shopInfo}
      state={state}
      dispatch={dispatch}
    >
      <CheckoutShopInfo shopInfo={shopInfo} />
      <CheckoutPhotograph onConfirm={(photo) => onConfirm(photo, latest.current)} />
      <CheckoutFooter />
      <CheckoutBottomSheet address={shopInfo?.shopAddress} onConfirm={reportPlace} />
    </CheckoutContextProvider>
  );
}
