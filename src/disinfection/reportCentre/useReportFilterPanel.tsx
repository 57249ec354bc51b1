/*
 * Keeps a choice of filters across the closing and reopening of a bottom panel. Picking a
 * worksheet leads to another page and back, so the id waits in a ref, and the store holds what the
 * panel shows. Nothing reaches the caller until the user confirms or resets.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { ServiceId } from '@/task/types';
import { SideBar, type SideBarAnswer } from '@/ui/components/sideBarSheet/SideBar';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';
import { DisinfectionFilter, type DisinfectionFilterProps } from './DisinfectionFilter';

interface FilterPanel extends Pick<DisinfectionFilterProps, 'title' | 'isShowPositive'> {
  /** Told the chosen worksheet when the user confirms, and none when they reset the panel or turn away from it. */
  onApply: (worksheetId?: ServiceId) => void;
}

/** Opens the panel that filters disinfection reports. What was chosen there goes with the screen. */
export function useReportFilterPanel({ title, isShowPositive, onApply }: FilterPanel) {
  const navigation = useNavigation();
  const worksheetId = useRef<ServiceId>(undefined);
  const panel = useRef<SideBarAnswer['instance']>(undefined);
  const apply = usePersistFn(onApply);
  // The store outlives the screen; without this the next visit would begin with old choices.
  useEffect(() => () => useDisinfectionFilter.getState().clearInspect(), []);

  // The store is cleared before `apply`, because the caller may read it in `onApply`. The ref has
  // to go too, or the next confirmation would bring the old worksheet back.
  const reset = () => {
    useDisinfectionFilter.getState().clearInspect();
    worksheetId.current = undefined;
    apply();
  };

  const open = usePersistFn(async () => {
    const { instance } = await SideBar({
      position: 'bottom',
      operationMode: 'foot',
      cancelText: '重置',
      submitText: '确定',
      showConfirm: true,
      onModalConfirm: () => apply(worksheetId.current),
      omModalCancel: reset,
      children: (
        <DisinfectionFilter
          title={title}
          isShowPositive={isShowPositive}
          closePanel={() => panel.current?.destroy()}
          forwardFilterPage={(type) =>
            navigation.navigate('DisinfectionReportFilter', {
              type,
              isDisinfectionPlanType: true,
              // Just remembers the id; `apply` passes it on when the user confirms.
              onSelectResult: (id) => {
                worksheetId.current = id;
              },
              showPanel: open,
            })
          }
          onClose={() => navigation.isFocused() && open()}
        />
      ),
    });
    // Known only once the panel is open, so `closePanel` looks it up when called.
    panel.current = instance;
  });
  return open;
}
