import { type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useBackCloses } from '@/shell/hooks/useBackCloses';
import { Mask } from '@/ui/components/mask/Mask';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { FilterPanel } from './FilterPanel';
import { FilterSelection } from './FilterSelection';
import { FilterShopList } from './FilterShopList';
import { useTaskCenterFilter } from './filterStores';
import {
  type Filter,
  type FilterOption,
  filterType,
  taskStatusSelection,
  taskTypeSelection,
} from './filterTables';

const chooseType = (taskType = '') => useTaskCenterFilter.getState().setTaskType({ taskType });
const chooseStatus = (taskStatus = '') => useTaskCenterFilter.getState().setTaskStatus({ taskStatus });

interface PanelProps {
  filter: Filter;
  /** The choice stands in the store. */
  onChosen: () => void;
}

function Panel({ filter, onChosen }: PanelProps) {
  if (filter === 'ShopList') return <FilterShopList onConfirm={onChosen} />;
  const isType = filter === 'TaskType';
  const choose = (option?: FilterOption | null) => {
    (isType ? chooseType : chooseStatus)(option?.value);
    onChosen();
  };
  return (
    <FilterPanel
      type={isType ? 'type' : 'status'}
      list={isType ? taskTypeSelection : taskStatusSelection}
      onReset={choose}
      onConfirm={choose}
    />
  );
}

interface CentreFilterBarProps {
  /** Called soon after each change, when the screens know the new values. */
  onQuery: () => void;
  before?: ReactNode;
  after?: ReactNode;
  maskClassName: string;
  /** Whether the bar's tab is the chosen one. */
  isShown?: boolean;
}

/** A row of filter chips. The panel of the pressed one covers what its parent shows below the row. */
export function CentreFilterBar({
  onQuery,
  before,
  after,
  maskClassName,
  isShown = true,
}: CentreFilterBarProps) {
  const { height } = useWindowDimensions();
  const [open, setOpen] = useState<Filter>();
  const query = usePersistFn(onQuery);
  const close = usePersistFn(() => setOpen(undefined));
  const onChosen = usePersistFn(() => {
    close();
    setTimeout(query, 50);
  });

  // A panel may stay open behind another tab, which then has the back button.
  useBackCloses(isShown && !!open, close);

  const heights: Record<Filter, number> = { TaskType: 248, TaskStatus: 300, ShopList: height - 150 };
  return (
    <>
      <View className="h-12 flex-row items-center gap-2 bg-white px-3">
        {before}
        <FilterSelection itemList={filterType} onClick={({ value }) => setOpen(value)} />
        {after}
      </View>
      {open && (
        <View className="absolute inset-x-0 top-12 bottom-0 z-10">
          <Mask className={maskClassName} onPress={close}>
            <View className="shrink overflow-hidden rounded-b-xl bg-white" style={{ height: heights[open] }}>
              <Panel key={open} filter={open} onChosen={onChosen} />
            </View>
          </Mask>
        </View>
      )}
    </>
  );
}
