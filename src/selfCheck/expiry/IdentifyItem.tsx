/*
 * Shows a product of an expiry worksheet: its name, a chip with its state, an explanation if there
 * is one, and a row for each expiry time. The rows are worked out at each drawing from the product
 * itself and from what scans have found for it in `useRecognizeResult`, so the card keeps no copy
 * that could go stale. While the worksheet is open, a link lets the user enter a time by hand
 * through `enterExpiry`.
 */
import { useQueryClient } from '@tanstack/react-query';
import { memo } from 'react';
import { View } from 'react-native';
import type { ValidityDto } from '@/task/types';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Right } from '@/ui/icons/arrows';
import { enterExpiry } from './enterExpiry';
import { type IdentifyRow, identifyRows, productChip, rowLook } from './identifyRows';
import { useRecognizeResult } from './useRecognizeResult';

const ExpiryRow = ({ row }: { row: IdentifyRow }) => {
  // Icon and label are optional, and are left out when `rowLook` gives none.
  const { icon, label, color, backgroundColor, time } = rowLook(row);
  return (
    <View
      className="flex-row flex-wrap items-center justify-between gap-x-2 gap-y-0.5 rounded-md bg-muted px-2 py-1.5"
      style={{ backgroundColor }}
    >
      <View className="flex-row items-center gap-1">
        {icon && <Icon name={icon} className="size-3.5" />}
        {label ? (
          <Text className="text-xs" style={{ color }}>
            {label}
          </Text>
        ) : null}
      </View>
      <View className="flex-row items-center gap-0.5">
        <Text className="text-xs text-body">{time}</Text>
        <Right width={12} height={12} />
      </View>
    </View>
  );
};

interface IdentifyItemProps {
  schema: ValidityDto;
  /**
   * When false, only the link for entering a time goes; the chip and the rows stay.
   */
  enable: boolean;
}

/** A product of an expiry worksheet with its expiry times. */
export const IdentifyItem = memo(function IdentifyItem({ schema, enable }: IdentifyItemProps) {
  // Selects just the entry of this product, so that scans of others need not redraw the card. The
  // key is `content`, the name shown, so products with the same name share an entry.
  const recognized = useRecognizeResult((state) => state.productMap[schema.content]);
  const client = useQueryClient();
  // Belongs to this one card: it marks the link busy while `enterExpiry` runs, but starts afresh
  // when the card is mounted again.
  const { isBusy, run } = useRunOnce();
  const rows = identifyRows(schema, recognized);
  // Needs the rows as well as the product, so it must come after them.
  const chip = productChip(schema, rows);
  // The lower block is dropped when there is neither an explanation nor a row, which also saves
  // its padding. An empty `explain` without rows yields false there, not an empty string, which
  // React Native cannot draw outside a `Text`.
  return (
    <View className="border-t border-accent bg-white px-3">
      <View className="min-h-11 flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-x-2 gap-y-1 py-2">
          <Text className="text-[15px] leading-[22px] text-foreground">{schema.content}</Text>
          {chip && (
            <View
              className={cn('rounded-sm px-1.5 py-0.5', chip === '待识别' ? 'bg-orange-wash' : 'bg-accent')}
            >
              <Text className={cn('text-xs', chip === '待识别' ? 'text-orange' : 'text-body')}>{chip}</Text>
            </View>
          )}
        </View>
        {enable && (
          <TextLink
            role="button"
            title="手动补录"
            className="min-h-11"
            textClassName="text-xs"
            isBusy={isBusy}
            onPress={() => run(() => enterExpiry(client, schema))}
          />
        )}
      </View>
      {(schema.explain || rows.length > 0) && (
        <View className="gap-2 pb-2.5">
          {schema.explain ? (
            <View className="rounded-md bg-panel px-2 py-1.5">
              <Text className="text-xs text-hint">{schema.explain}</Text>
            </View>
          ) : null}
          {rows.map((row, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state, and two may be the same.
            <ExpiryRow key={position} row={row} />
          ))}
        </View>
      )}
    </View>
  );
});
