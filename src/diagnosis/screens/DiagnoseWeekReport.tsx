/*
 * Shows a week's diagnosis in one of two forms: tabs for shops and persons, or a single list of
 * the shops behind a person's count. The week and the counted ids come from the route, the filters
 * from local state; both are merged into one `params` object that `DiagnoseProvider` hands down.
 * The tabs own no filters: they report changes upwards and receive the merged result. Each list
 * gets its address and method from `weekLists`, chosen by the route's `isGrayUser`.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useLayoutEffect, useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { ShopFilter } from '@/task/search/ShopFilter';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { DiagnosisList } from '../components/DiagnosisList';
import { PersonnelCard } from '../components/PersonnelCard';
import { ShopItem } from '../components/ShopItem';
import { DiagnoseProvider } from '../DiagnoseProvider';
import { type PersonnelDiagnosis, type ShopDiagnosis, weekLists } from '../diagnosisApi';
import { levelsOf } from '../LevelTag';
import { PersonFilter } from '../PersonFilter';
import { weekText } from '../weekText';

/**
 * Keys of the two panes; the visible titles are given separately.
 */
const DiagnoseTabKeysEnum = { 门店: 'shop', 人员: 'personnel' } as const;

/** What the user has chosen, for both tabs. */
interface Filters {
  /**
   * Each field may be null or undefined, both meaning that nothing is chosen.
   */
  alarmLevel?: string | null;
  shopIds?: string | string[] | null;
  userId?: string | number | null;
}

interface TabProps {
  filters: Filters;
  onChange: (change: Filters) => void;
}

/**
 * Without a time dayjs takes the present, so a report opened without a week asks for today. The
 * day is that of the device's time zone.
 */
const dayOf = (time?: string) => dayjs(time).format('YYYY-MM-DD');

/** The diagnosis of a week by shop and by person, or the shops behind one person's count. */
export function DiagnoseWeekReport() {
  const { start, end, ids, alarmLevel, filterUserId, isPersonnelGoShop, title } =
    useScreenParams<'DiagnoseWeekReport'>();
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so the default title doesn't flash up
  // first. The tabbed report keeps its own title.
  useLayoutEffect(() => {
    if (isPersonnelGoShop) navigation.setOptions({ title: title ?? '' });
  }, [navigation, isPersonnelGoShop, title]);
  // The route's level is only the starting value. The counted list has no level chip, so there it
  // stays in force for each request.
  const [filters, setFilters] = useState<Filters>({ alarmLevel });
  // Memoized so that consumers of the context get a new object only when the week, the ids or a
  // filter changes.
  const value = useMemo(() => {
    // The services name the days in two ways.
    const days = { start: dayOf(start), startDate: dayOf(start), end: dayOf(end), endDate: dayOf(end) };
    // Outside the counted form this is falsy, and spreading it adds no fields. An empty id list is
    // sent as undefined, not as a list of nothing.
    const counted = isPersonnelGoShop && { ids: ids?.length ? ids : undefined, filterUserId };
    return { params: { pageSize: 10, ...days, ...counted, ...filters } };
  }, [start, end, ids, filterUserId, isPersonnelGoShop, filters]);
  // Merges the change into the held filters, so a tab passes just the field it alters and the
  // others survive.
  const tab = { filters, onChange: (change: Filters) => setFilters((held) => ({ ...held, ...change })) };
  return (
    <DiagnoseProvider value={value}>
      <View className="flex-1 bg-page">
        {isPersonnelGoShop ? (
          <CountedShops {...tab} />
        ) : (
          <LibraryTabs divider>
            <LibraryTabs.TabPane key={DiagnoseTabKeysEnum.门店} tab="门店" lazyRender>
              <Shop {...tab} />
            </LibraryTabs.TabPane>
            <LibraryTabs.TabPane key={DiagnoseTabKeysEnum.人员} tab="人员" lazyRender>
              <Personnel {...tab} />
            </LibraryTabs.TabPane>
          </LibraryTabs>
        )}
      </View>
    </DiagnoseProvider>
  );
}

/** Leads to the other weeks. */
function WeekLabel() {
  // The flag travels on to the history, so that it asks the same service for its weeks as this
  // report does.
  const { start, end, isGrayUser } = useScreenParams<'DiagnoseWeekReport'>();
  const navigation = useNavigation();
  // What the lists show without a week.
  const today = new Date().toISOString();
  return (
    <Pressable
      role="button"
      className="h-full justify-center px-3 active:opacity-60"
      onPress={() => navigation.navigate('HistoryDiagnosisWeekly', { isGrayUser })}
    >
      <Text className="text-xs text-primary">{weekText(start ?? today, end ?? today)}</Text>
    </Pressable>
  );
}

/**
 * Defined outside the components, so the lists get the same function on every render.
 */
const idOfShop = ({ id }: ShopDiagnosis) => id;
const idOfPerson = ({ user }: PersonnelDiagnosis) => user?.userId ?? '';

/**
 * `shopIds` may be one id or a list, while the picker wants one value. Wrapping and flattening
 * covers both: '12' and ['12'] give '12', and null gives undefined. The choice also reaches the
 * persons' requests, as both tabs share the filters.
 */
function Shop({ filters, onChange }: TabProps) {
  const { isGrayUser } = useScreenParams<'DiagnoseWeekReport'>();
  return (
    <>
      <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
        <Dropdown.Item
          cancellable
          placeholder="告警类型"
          options={levelsOf(isGrayUser)}
          value={filters.alarmLevel}
          onChange={(alarmLevel) => onChange({ alarmLevel })}
        />
        <ShopFilter
          search
          placeholder="全部门店"
          value={[filters.shopIds ?? []].flat()[0]}
          onChange={(shopIds) => onChange({ shopIds })}
        />
        <WeekLabel />
      </Dropdown>
      <DiagnosisList {...weekLists(isGrayUser).shops} itemComponent={ShopItem} keyOf={idOfShop} />
    </>
  );
}

/**
 * Unlike in the shop tab, a chosen shop is stored as a list of one, and clearing it stores
 * undefined. This narrows the counted shops further; the ids from the route stay in the request.
 */
function CountedShops({ filters, onChange }: TabProps) {
  const { isGrayUser, nickname } = useScreenParams<'DiagnoseWeekReport'>();
  return (
    <>
      <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
        <Text numberOfLines={1} className="flex-1 px-3 text-sm">
          {nickname}
        </Text>
        <ShopFilter
          search
          placeholder="全部门店"
          value={[filters.shopIds ?? []].flat()[0]}
          onChange={(shopId) => onChange({ shopIds: shopId ? [shopId] : undefined })}
        />
      </Dropdown>
      <DiagnosisList {...weekLists(isGrayUser).countedShops} itemComponent={ShopItem} keyOf={idOfShop} />
    </>
  );
}

/**
 * Has no chip for level or shop, yet what was chosen in the shop tab is still part of the shared
 * parameters.
 */
function Personnel({ filters, onChange }: TabProps) {
  const { isGrayUser } = useScreenParams<'DiagnoseWeekReport'>();
  return (
    <>
      <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
        <PersonFilter value={filters.userId} onChange={(userId) => onChange({ userId })} />
        <WeekLabel />
      </Dropdown>
      <DiagnosisList {...weekLists(isGrayUser).people} itemComponent={PersonnelCard} keyOf={idOfPerson} />
    </>
  );
}
