/*
 * Lets the user choose a year and lists the months that have oil records in it; a press on a month
 * opens its table. The chosen year lives in `OilRecords` and goes down to `OilRecord`, where it is
 * part of the query key, so a change loads the other year. Both exported lists share all this and
 * differ in the service asked and the screen opened.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useShopId } from '@/shell/stores/useShopId';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { ArchiveRow } from '../ArchiveRow';
import { LoadedRecords } from './LoadedRecords';
import { useQueryShopOilRecordList } from './oilRecordApi';

interface OilRecordProps {
  vestingYear: number;
  isStrategy: boolean;
}

/** The months of a year. */
function OilRecord({ vestingYear, isStrategy }: OilRecordProps) {
  const navigation = useNavigation();
  const shopId = useShopId();
  const query = useQueryShopOilRecordList({
    isStrategy,
    queryKey: ['shopOilRecordList', { vestingYear }, shopId, isStrategy],
    params: { vestingYear, shopId },
    enabled: !!shopId,
  });
  // Without data, as when no shop is chosen and the query is disabled, the list counts as empty.
  const months = query.data ?? [];
  return (
    <LoadedRecords query={query} isEmpty={!months.length}>
      {months.map((vestingMonth) => (
        <ArchiveRow
          key={vestingMonth}
          title={`${vestingMonth}月份炸锅测油/换油记录表`}
          onPress={() =>
            navigation.navigate(isStrategy ? 'OilRecordDetailSheetStrategy' : 'OilRecordDetailSheet', {
              vestingYear,
              vestingMonth,
            })
          }
        />
      ))}
    </LoadedRecords>
  );
}

/**
 * With 2027 as the last year the choices are 2025, 2026 and 2027. The values are strings, which
 * `onChange` turns back into numbers.
 */
const yearOptions = (last: number) =>
  [last - 2, last - 1, last].map((year) => ({ name: `${year} 年`, value: String(year) }));

/** The shop's records of tested and changed frying oil, by year and month. */
function OilRecords({ isStrategy }: { isStrategy: boolean }) {
  // Read once, so that the choices stay the same while the screen is open, even past the turn of a
  // year.
  const [current] = useState(() => new Date().getFullYear());
  const [vestingYear, setYear] = useState(current);
  return (
    <View className="flex-1 bg-page">
      <TypeSelected
        className="m-3 self-start bg-white px-3"
        title="选择年份"
        initValue={String(current)}
        menuItems={yearOptions(current)}
        onChange={(year) => setYear(Number(year))}
      />
      <OilRecord vestingYear={vestingYear} isStrategy={isStrategy} />
    </View>
  );
}

export const OilRecordList = () => <OilRecords isStrategy={false} />;
export const OilRecordListStrategyIndex = () => <OilRecords isStrategy />;
