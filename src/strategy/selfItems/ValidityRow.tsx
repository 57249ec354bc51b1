import { View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { Right } from '@/ui/icons/arrows';
import type { ValidityDetail } from '../task/records';
import { validityLook } from './validityStatus';

interface ValidityRowProps {
  detail: ValidityDetail;
  hasArrow?: boolean;
}

/** A recorded expiry time of a product. */
export const ValidityRow = ({ detail, hasArrow }: ValidityRowProps) => {
  const { icon, label, color, backgroundColor, time } = validityLook(detail);
  return (
    <View
      className="flex-row flex-wrap items-center justify-between gap-x-2 gap-y-0.5 rounded-md px-2 py-2"
      style={{ backgroundColor }}
    >
      <View className="flex-row items-center gap-1">
        {icon ? <Icon name={icon} className="size-4" /> : null}
        {label ? (
          <Text className="text-sm" style={{ color }}>
            {label}
          </Text>
        ) : null}
      </View>
      <View className="flex-row items-center gap-1">
        <Text className="text-sm text-placeholder">{time}</Text>
        {hasArrow && <Right width={10} height={10} color="#B8B8B8" />}
      </View>
    </View>
  );
};
