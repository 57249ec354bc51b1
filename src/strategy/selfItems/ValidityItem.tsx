import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';
import { StrategyValidityStatusCN } from '@/task/vocabulary/strategyTaskEnums';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { StrategyCheckItem } from '../task/records';
import { enterValidity } from './enterValidity';
import { ValidityRow } from './ValidityRow';

interface ValidityItemProps {
  item: StrategyCheckItem;
  disabled: boolean;
}

/** A product with its expiry times, and the way to enter one by hand. */
export function ValidityItem({ item, disabled }: ValidityItemProps) {
  const client = useQueryClient();
  const { isBusy, run } = useRunOnce();
  const { worksheetItemContent, remark, validityDetails, data } = item;
  return (
    <View className="gap-2 rounded-lg border border-border p-2">
      <View className="min-h-11 flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-2">
          <Text className="shrink text-sm font-medium text-foreground">{worksheetItemContent}</Text>
          <View className="rounded border border-border px-1">
            <Text className="text-xs text-caption">
              {StrategyValidityStatusCN[data?.validityStatus === 'FILLED' ? 'FILLED' : 'NOT_FILLED']}
            </Text>
          </View>
        </View>
        {!disabled && (
          <TextLink
            role="button"
            title="手动补录"
            className="min-h-11 shrink-0"
            isBusy={isBusy}
            onPress={() => run(() => enterValidity(client, item))}
          />
        )}
      </View>
      {remark ? (
        <View className="rounded-md bg-muted px-2 py-1.5">
          <Text className="text-sm text-foreground">{remark}</Text>
        </View>
      ) : null}
      {validityDetails?.map((detail, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state, and two may be the same.
        <ValidityRow key={position} detail={detail} hasArrow />
      ))}
    </View>
  );
}
