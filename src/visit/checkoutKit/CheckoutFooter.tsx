import { Image, Pressable, View } from 'react-native';
import map from '@/assets/images/sign-map.png';
import { usePositioning } from '@/shell/location/usePositioning';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useCheckoutContext } from './CheckoutContext';
import { Status } from './checkoutState';

/** Says whether the user may sign here; where they may not, a press leads to the report of a wrong address. */
export function CheckoutFooter() {
  const { status, checkoutStatus, title, setShow } = useCheckoutContext();
  const { onAuthorizationPosition } = usePositioning();
  const isFailed = (status ?? checkoutStatus) === Status.CHECKOUT_FAILED;
  const press = () => {
    // The user may have walked up to the shop since the phone was last looked for.
    onAuthorizationPosition();
    setShow(true);
  };
  return (
    <Pressable
      role={isFailed ? 'button' : undefined}
      disabled={!isFailed}
      className="m-3 flex-row items-center gap-3 rounded-xl bg-white p-3 active:opacity-60"
      onPress={press}
    >
      <Image source={map} className="size-12" />
      <View className="flex-1">
        <Text className={cn('text-sm font-medium', isFailed ? 'text-danger' : 'text-success')}>
          {isFailed ? `当前位置超出${title}范围` : `已进入${title}范围`}
        </Text>
        {isFailed && <Text className="text-sm text-muted-foreground">请检查异常</Text>}
      </View>
      {isFailed && <Icon name="chevron-small-right" />}
    </Pressable>
  );
}
