import { Pressable } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { dial } from './dial';

/** Calls the shop of the card that it stands on. */
export const CallButton = ({ number }: { number?: string }) => (
  <Pressable
    role="button"
    aria-label="拨打电话"
    hitSlop={12}
    className="active:opacity-60"
    onPress={() => (number ? dial(number) : showToast({ title: '暂无手机号', icon: 'none' }))}
  >
    <Icon name="telephone" className="size-5 fill-primary" />
  </Pressable>
);
