/*
 * Shows the shop's recorded address beside the place chosen on the map, and lets the user report
 * that place. Whether the sheet is open and whether a point has been chosen come from the checkout
 * context, the place's name and address from the location store. Choosing leads through the
 * permission and accuracy checks to the map screen, while reporting runs the handler that the
 * screen passes in.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { locationPermission, useLocation } from '@/shell/location/useLocation';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Icon } from '@/ui/components/icon/Icon';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { PopupComponent } from '@/ui/components/popup/PopupComponent';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useCheckoutContext } from './CheckoutContext';

/**
 * iOS is asked anew on each call; elsewhere the flag in the location store is read as it stands at
 * that moment.
 */
const isRoughlyPlaced = async () =>
  phone.os === 'ios'
    ? (await permissions.checkLocationAccuracy()) === 'reduced'
    : useLocation.getState().isObscurePositioning;

interface CheckoutBottomSheetProps {
  /** As the shop's record has it. */
  address?: string;
  /** Reports the point that the user has chosen. */
  onConfirm: () => Promise<unknown>;
}

/** On which the user reports that the shop's recorded place is wrong. */
export function CheckoutBottomSheet({ address, onConfirm }: CheckoutBottomSheetProps) {
  const navigation = useNavigation();
  const { show, disabled, onCloseBottomSheet } = useCheckoutContext();
  const place = useLocation(({ locationInfo }) => locationInfo);
  // Kept apart from the guard below, so that opening the map doesn't make the report button look
  // busy.
  const { run: runOnMap } = useRunOnce();
  const { isBusy, run } = useRunOnce();

  const choosePlace = () =>
    runOnMap(async () => {
      // Comes before the accuracy check, so a user who refused the permission is told of that and
      // not of precision.
      if (!(await permissions.request(locationPermission))) {
        showToast({ title: '请开启定位权限', icon: 'error' });
        return;
      }
      if (await isRoughlyPlaced()) {
        showToast({ title: '请开启精确定位', icon: 'error' });
        return;
      }
      // The checks above are awaited, and the user may have left meanwhile; without this the map
      // would open over another screen.
      if (navigation.isFocused()) navigation.navigate('MapSelection');
    });

  // A press on a free area of the sheet closes it too. The row and the button's wrapper are
  // Pressables of their own, which keeps their taps from reaching the outer one.
  return (
    <PopupComponent
      visible={show}
      position="bottom"
      duration={500}
      round
      safeAreaInsetBottom
      {...dismissedBy(onCloseBottomSheet)}
    >
      <Pressable accessible={false} className="gap-4 p-4" onPress={onCloseBottomSheet}>
        <Text className="text-center text-lg font-semibold">检查定位是否准确</Text>
        <View className="gap-1">
          <Text className="text-sm text-muted-foreground">门店详情地址：</Text>
          <Text>{address || '-'}</Text>
        </View>
        <Pressable
          role="button"
          className="min-h-14 flex-row items-center gap-2 rounded-lg bg-panel px-3 py-2 active:opacity-60"
          onPress={choosePlace}
        >
          <View className="flex-1 gap-1">
            <Text className="text-sm text-muted-foreground">您当前的位置：</Text>
            {disabled ? (
              <Text className="text-placeholder">请选择</Text>
            ) : (
              <>
                <Text>{place.name}</Text>
                <Text className="text-sm text-muted-foreground">{place.address}</Text>
              </>
            )}
          </View>
          <Icon name="chevron-small-right" />
        </Pressable>
        {/* Takes the taps on the button while it is inactive. */}
        <Pressable accessible={false}>
          <SubmitButton title="反馈异常" disabled={disabled} isBusy={isBusy} onPress={() => run(onConfirm)} />
        </Pressable>
      </Pressable>
    </PopupComponent>
  );
}
