import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { ShopInfoItem } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { reportClient } from '@/shell/useClientReport';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { usePickedShop } from './pickedShop';
import { ShopList } from './ShopList';

/** Keeps a pick where the screen's parameter wants it, and reports it. */
function useShopPick() {
  const { notEditOverallType } = useScreenParams<'ShopSelection'>();
  const { pickedId, pick } = usePickedShop(notEditOverallType);
  const pickShop = useCallback(
    (shop: ShopInfoItem) => {
      pick(shop);
      const { user } = useAuth.getState();
      reportClient({
        shopId: shop.shopId ?? '',
        shopName: shop.shopName ?? '',
        page: 'ShopList',
        abilityButton: '切换门店',
        userId: user?.shUserId,
        userName: user?.userName,
        userPhone: user?.mobile,
      });
    },
    [pick],
  );
  return { pickedId, pickShop };
}

function ShopPage() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { pickedId, pickShop } = useShopPick();
  const hasPicked = useRef(false);
  const onPick = useCallback(
    (shop: ShopInfoItem) => {
      // While the page slides away, its rows still take taps.
      if (hasPicked.current || !navigation.isFocused()) return;
      hasPicked.current = true;
      pickShop(shop);
      leave();
    },
    [navigation, leave, pickShop],
  );
  return <ShopList pickedId={pickedId} onPick={onPick} />;
}

function ShopSheet({ onCancel }: { onCancel?: () => void }) {
  const { pickedId, pickShop } = useShopPick();
  const onPick = useCallback(
    (shop: ShopInfoItem) => {
      pickShop(shop);
      onCancel?.();
    },
    [onCancel, pickShop],
  );
  return <ShopList pickedId={pickedId} onPick={onPick} />;
}

interface ShopListScreenProps {
  /** False inside a sheet, which `onCancel` closes after a pick. */
  pageView?: boolean;
  onCancel?: () => void;
}

/** Picks the shop of the whole app, or the one by which a feature filters. */
export const ShopListScreen = ({ pageView = true, onCancel }: ShopListScreenProps) =>
  pageView ? <ShopPage /> : <ShopSheet onCancel={onCancel} />;
