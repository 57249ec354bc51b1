import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { RepairShopInfo } from '../equipment/types';

export const AddressRow = ({ address }: { address?: string }) => (
  <View className="flex-row gap-1">
    <Icon name="vorta-location" />
    <Text className="flex-1 text-sm text-muted-foreground">{address}</Text>
  </View>
);

interface ContactInfoProps {
  className?: string;
  shopContactInfo?: RepairShopInfo;
}

/** The shop for which a repair is asked. */
export const ContactInfo = ({ className, shopContactInfo }: ContactInfoProps) => (
  <View className={cn('gap-1 rounded-lg bg-white', className)}>
    <Text className="font-medium">{shopContactInfo?.shopName}</Text>
    <AddressRow address={shopContactInfo?.address} />
  </View>
);
