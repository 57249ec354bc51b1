/*
 * Draws one product with a row of radio buttons for why it has no expiry time. It holds no state:
 * the choice comes in as `value`, and a press goes back to the parent with the product's `index`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { radioButtons } from '@/task/vocabulary/selfCheckTables';
import type { ValidityDtoStatus } from '@/task/vocabulary/taskConfigEnums';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroup';
import { Text } from '@/ui/components/text/Text';
import type { ExternalProduct } from './externalProducts';

/** Why a product has no expiry time; empty until the user has chosen. */
export type ExternalStatus = Extract<ValidityDtoStatus, 'STOCKOUT' | 'UNSOLD'> | '';

/**
 * Built once outside the component, so that the radio group gets the same array at every drawing.
 */
const choices = radioButtons.map((choice) => ({
  ...choice,
  size: 22,
  borderColor: '#86909C',
  fillColor: '#378BFF',
  containerStyle: { minHeight: 44, paddingHorizontal: 0 },
}));

interface ExternalItemProps {
  item: ExternalProduct;
  index: number;
  value: ExternalStatus;
  /**
   * Takes the index, so that one function can serve a whole list. It should stay the same between
   * drawings, or `memo` below skips nothing.
   */
  updateExternalValue: (status: ExternalStatus, index: number) => void;
}

export const ExternalItem = memo(function ExternalItem({
  item,
  index,
  value,
  updateExternalValue,
}: ExternalItemProps) {
  return (
    <View className="rounded-lg bg-white px-3 pt-3 pb-1">
      <Text className="text-[15px] leading-[22px] text-foreground">{item.productName}</Text>
      <RadioGroup
        accessibilityLabel={item.productName}
        className="px-0"
        layout="row"
        radioButtons={choices}
        selectedId={value}
        onPress={(id) => updateExternalValue(id as ExternalStatus, index)}
      />
    </View>
  );
});
