import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { soundAction } from '@/http/sound';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import type { PlanFilterType } from '../../routes';
import { useInspectPlan } from '../useInspectPlan';
import { InspectorList } from './InspectorList';
import type { PickListProps } from './SelectionList';
import type { PickItem } from './SelectionListItem';
import { TaskList } from './TaskList';
import { WorksheetList } from './WorksheetList';

interface PlanFilter {
  List: ComponentType<PickListProps>;
  keep: (item: PickItem) => void;
}

const filters: Record<PlanFilterType, PlanFilter> = {
  task: {
    List: TaskList,
    keep: ({ value, label }) => useInspectPlan.setState({ taskId: value, taskName: label }),
  },
  inspector: {
    List: InspectorList,
    keep: ({ value, label }) => useInspectPlan.setState({ inspector: value, inspectName: label }),
  },
  worksheet: {
    List: WorksheetList,
    keep: ({ value, label }) => useInspectPlan.setState({ worksheetId: value, worksheetName: label }),
  },
};

/** Chooses one of the things by which plans are filtered, and opens the panel of filters again. */
export function PlanSelectionSheet() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { type, showPanel } = useScreenParams<'PlanSelectionSheet'>();
  const hasPicked = useRef(false);
  const filter = type && filters[type];
  if (!filter) return null;
  const { List, keep } = filter;

  const pick = (item: PickItem) => {
    // While the page slides away, its rows still take taps.
    if (hasPicked.current || !navigation.isFocused()) return;
    hasPicked.current = true;
    keep(item);
    if (!navigation.canGoBack()) return;
    soundAction(showPanel)?.();
    leave();
  };
  return <List onConfirm={pick} />;
}
