/*
 * Draws an audit record as a card, along with two pieces that are exported for use on their own:
 * the result icon and the shop's contact box. The status decides what the card shows: while the
 * audit is open, a short text beside the title; otherwise the result icon in the corner. The shop
 * box is added unless the caller turns it off.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { VortaImage } from '@/ui/components/image/Image';
import { Text } from '@/ui/components/text/Text';
import { AuditStatus, TabsName } from './auditVocabulary';
import type { AuditRecord } from './types';

/**
 * Each status but AUDIT_PASS, a missing one included, is drawn as rejected. Callers must therefore
 * leave it out while an audit is open, as AuditCard does. It is placed absolutely in the corner of
 * its parent and takes no room in the layout.
 */
export const AuditResultIcon = ({ auditStatus }: { auditStatus?: AuditStatus }) => (
  <Image
    aria-label={auditStatus === AuditStatus.AUDIT_PASS ? '已通过' : '已驳回'}
    source={
      auditStatus === AuditStatus.AUDIT_PASS
        ? require('@/assets/images/vorta-audit-success.png')
        : require('@/assets/images/vorta-audit-fail.png')
    }
    className="absolute top-0 right-0 size-16"
  />
);

interface OrderShopCardProps {
  variant?: 'default' | 'primary';
  /**
   * Only these four fields are needed, so other objects that have them can be passed as well.
   */
  order: Pick<AuditRecord, 'shopName' | 'shopContact' | 'shopContactMobile' | 'shopAddress'>;
}

/** The shop of an order, with whom to call there. */
export const OrderShopCard = ({ variant = 'primary', order }: OrderShopCardProps) => {
  // The defaults keep a missing contact or number from being printed as "undefined" in the joined
  // line.
  const { shopName, shopContact = '', shopContactMobile = '', shopAddress } = order;
  const isPrimary = variant === 'primary';
  const color = isPrimary ? 'text-primary' : 'text-muted-foreground';
  return (
    <View className={cn('gap-1 rounded-lg p-3', isPrimary ? 'bg-primary/10' : 'bg-panel')}>
      <View className="flex-row items-center gap-1">
        <Icon name="vorta-address" className={isPrimary ? 'fill-primary' : 'fill-muted-foreground'} />
        <Text className={cn('flex-1 font-medium', color)}>{shopName}</Text>
      </View>
      <Text className={cn('text-sm', color)}>{`${shopContact} ${shopContactMobile}`}</Text>
      <Text className={cn('text-sm', color)}>{shopAddress}</Text>
    </View>
  );
};

interface AuditCardProps {
  data: AuditRecord;
  tabName: string;
  /**
   * Counts as true when undefined, so AuditList can pass its own optional flag straight on.
   */
  showStore?: boolean;
}

/**
 * With `memo` a card is drawn again only when a prop changes by identity. A changed record must
 * therefore come as a new object; altering one in place would not show.
 */
export const AuditCard = memo(function AuditCard({ data, tabName, showStore = true }: AuditCardProps) {
  const isOpen = data.status === AuditStatus.AUDITING;
  // The picture ignores touches, so a press on it goes to whatever encloses the card. An open
  // audit reads as waiting under the waiting tab and as "审批中" under the others.
  return (
    <View className="gap-3 rounded-lg bg-white p-3">
      <View className="flex-row gap-3">
        <View pointerEvents="none">
          <VortaImage
            source={data.shopOrderPic}
            showLoading={!!data.shopOrderPic}
            radius="large"
            className="size-16"
          />
        </View>
        <View className="flex-1 gap-1">
          <View className="flex-row justify-between gap-2">
            <Text className="flex-1 font-medium">{data.billTypeName}</Text>
            {isOpen && (
              <Text className="text-sm text-primary">
                {tabName === TabsName.WAIT_AUDIT ? TabsName.WAIT_AUDIT : '审批中'}
              </Text>
            )}
          </View>
          <Text className="text-xs text-muted-foreground">{`工单编号：${data.shopOrderCode || '-'}`}</Text>
          <Text className="text-xs text-muted-foreground">{`提交时间：${data.commitTime || '-'}`}</Text>
        </View>
      </View>
      {showStore && <OrderShopCard variant="default" order={data} />}
      {!isOpen && <AuditResultIcon auditStatus={data.status} />}
    </View>
  );
});
