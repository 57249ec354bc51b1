/*
 * Opens the tag filter as an overlay in the portal layer and gives a promise for its report. The
 * panel splits its props between the tag list and the popup frame, and takes its visibility and
 * its ending from `useShowing`. A report passes to the caller, then to the promise, and then ends
 * the panel; a dismissal goes straight to the end.
 */
import { cn } from '@/ui/cn';
import { openOverlay } from '../../overlay/openOverlay';
import { useShowing } from '../../overlay/showOverlay';
import { dismissedBy } from '../../popup/dismissedBy';
import { portalLayer } from '../../portal/portalLayer';
import type { PanelSettings } from '../config';
import { DropdownPopup, type DropdownPopupProps } from '../DropdownPopup';
import type { BarPlace } from '../framePlace';
import { DropdownTypeItems, type DropdownTypeItemsProps, type FilterReport } from './DropdownTypeItems';

export interface FilterPanelOptions
  extends DropdownTypeItemsProps,
    PanelSettings,
    BarPlace,
    Pick<DropdownPopupProps, 'contentClassName' | 'showShade' | 'safeAreaInset'> {
  /** The panel goes away, with or without a report. */
  onClose?: () => void;
}

/**
 * Opens the tag filter at the bar and answers with its first report. A panel that is dismissed leaves the promise
 * open.
 */
export const showFilterPopupPanel = (options: FilterPanelOptions) =>
  openOverlay<FilterReport>(portalLayer, {
    onClosed: options.onClose,
    // `onClose` comes after the spread so that the popup's closing removes the overlay; the
    // caller's own `onClose` is handed over as `onClosed` instead.
    draw: ({ resolve, remove }) => <FilterPanel {...options} onReport={resolve} onClose={remove} />,
  });

interface FilterPanelProps extends FilterPanelOptions {
  onReport: (report: FilterReport) => void;
}

function FilterPanel({
  options,
  selectedData,
  lastAction,
  confirmText,
  cancelText,
  onValueChange,
  onReport,
  contentClassName,
  ...frame
}: FilterPanelProps) {
  const { visible, end, isOver } = useShowing();
  return (
    <DropdownPopup
      {...frame}
      visible={visible}
      contentClassName={cn('px-4 py-5', contentClassName)}
      onPressShade={() => end()}
      {...dismissedBy(() => end())}
    >
      <DropdownTypeItems
        options={options}
        selectedData={selectedData}
        lastAction={lastAction}
        confirmText={confirmText}
        cancelText={cancelText}
        onValueChange={(report) => {
          // The list reports 200 ms after a press, and the panel may have been dismissed in
          // between; such a late report is dropped.
          if (isOver()) return;
          // Its failure leaves the panel open.
          onValueChange?.(report);
          onReport(report);
          end();
        }}
      />
    </DropdownPopup>
  );
}
