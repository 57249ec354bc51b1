/*
 * Loads the oil records of the month named by the route and shows them as a table. The two
 * exported screens differ only in the service that is asked, which is also part of the query key,
 * so their results stay apart.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useShopId } from '@/shell/stores/useShopId';
import { LoadedRecords } from './LoadedRecords';
import { OilRecordTable } from './OilRecordTable';
import { useQueryShopOilDetail } from './oilRecordApi';

/** The records of one month. */
function OilMonth({ isStrategy }: { isStrategy: boolean }) {
  const shopId = useShopId();
  const { vestingYear, vestingMonth } = useScreenParams<'OilRecordDetailSheet'>();
  const query = useQueryShopOilDetail({
    isStrategy,
    queryKey: ['shopOilDetail', { vestingYear, vestingMonth }, shopId, isStrategy],
    params: { vestingYear, vestingMonth, shopId },
    enabled: !!shopId && !!vestingMonth,
  });
  // Created once and kept for the life of the screen: `LoadedRecords` writes the scroll position
  // into it, and the table moves its titles by it.
  const [offset] = useState(() => new Animated.Value(0));
  const { details, oilCylinderTypes } = query.data ?? {};
  return (
    <View className="flex-1 bg-page">
      <LoadedRecords query={query} isEmpty={!details?.length} offset={offset}>
        <OilRecordTable
          offset={offset}
          dataSource={details ?? []}
          oilCylinderTypes={oilCylinderTypes ?? []}
        />
      </LoadedRecords>
    </View>
  );
}

export const OilRecordDetailSheet = () => <OilMonth isStrategy={false} />;
export const OilRecordDetailSheetStrategyIndex = () => <OilMonth isStrategy />;
