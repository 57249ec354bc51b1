/*
 * Shows one tab for each state a plan can be listed by, with a `PlanList` in each. The active key
 * is kept here and tells each list whether it is in front. The filters are shared by all tabs, so
 * clearing them from a tab press or from a list's panel affects every list.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { report } from '@/shell/report';
import { SwipeActionProvider } from '@/ui/components/swipeAction/SwipeActionProvider';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import type { PlanStatus } from '../supervisorApi/plans';
import { PlanList } from './PlanList';
import { useClearFilters } from './useSupervisorTask';

const tabs: [status: PlanStatus, label: string][] = [
  ['PROCESS', '进行中'],
  ['WAIT_START', '待开始'],
  ['FINISHED', '已结束'],
];

/** The plans by which brand staff patrols shops. */
export function SupervisorPlanScreen() {
  const [active, setActive] = useState<string>('PROCESS');
  const clearFilters = useClearFilters();
  // Holds the tabs opened so far. The running plans are in it from the start because they show
  // without a press, so even the first press on that tab clears the filters. A ref will do, as
  // nothing drawn depends on it.
  const built = useRef(new Set(['PROCESS']));

  /** The first press on a tab opens it with the filters as they are; every later one starts without them. */
  const pressTab = (key: string) => {
    if (!built.current.has(key)) {
      built.current.add(key);
      return;
    }
    clearFilters();
    report({ type: 'ability', page: '任务', abilityButton: tabs.find(([status]) => status === key)?.[1] });
  };

  return (
    <SwipeActionProvider>
      <View className="flex-1 bg-page">
        <LibraryTabs activeKey={active} onChange={setActive} onPressTab={pressTab} divider>
          {tabs.map(([status, label]) => (
            <LibraryTabs.TabPane key={status} tab={label} lazyRender>
              <PlanList status={status} isActive={status === active} onReset={clearFilters} />
            </LibraryTabs.TabPane>
          ))}
        </LibraryTabs>
      </View>
    </SwipeActionProvider>
  );
}
