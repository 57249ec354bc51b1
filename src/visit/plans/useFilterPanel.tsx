import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { OverlayHandle } from '@/ui/components/overlay/rootOverlay';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { PlanFilterType } from '../routes';
import { FilterCondition } from './FilterCondition';

interface FilterPanelEnds {
  onConfirm: () => void;
  /** The foot's "重置" and a tap beside the panel. */
  onReset: () => void;
}

/** The panel of filters, which stands above the list and again above it after each choice. */
export const useFilterPanel = ({ onConfirm, onReset }: FilterPanelEnds) => {
  const navigation = useNavigation();
  const panel = useRef<OverlayHandle>(undefined);
  const confirm = usePersistFn(onConfirm);
  const reset = usePersistFn(onReset);

  const closePanel = () => {
    panel.current?.destroy();
    panel.current = undefined;
  };
  const ended = (tell: () => void) => () => {
    panel.current = undefined;
    tell();
  };

  const showPanel = async () => {
    closePanel();
    const { instance } = await SideBar({
      position: 'right',
      operationMode: 'foot',
      showCancel: true,
      showConfirm: true,
      cancelText: '重置',
      submitText: '确定',
      onModalConfirm: ended(confirm),
      omModalCancel: ended(reset),
      children: <FilterCondition closePanel={closePanel} forwardFilterPage={forwardFilterPage} />,
    });
    panel.current = instance;
  };

  const forwardFilterPage = (type: PlanFilterType) =>
    navigation.navigate('PlanSelectionSheet', { type, showPanel });

  // biome-ignore lint/correctness/useExhaustiveDependencies: at the end of the screen alone.
  useEffect(() => closePanel, []);

  return showPanel;
};
