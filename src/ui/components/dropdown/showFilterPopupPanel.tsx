/*
 * Puts a tag filter panel into the portal and hands back a promise for its report. The caller's
 * options reach the panel as props; the tag list takes the filter's share and the rest goes on to
 * the popup as its frame. A press on a button of the list tells the caller, resolves the promise
 * and hides the panel, while a press on the shade or overlay just hides it.
 */
import { cn } from '@/ui/cn';
import { useSingleShow } from '../popup/useSingleShow';
import { Portal } from '../portal/Portal';
import type { PanelSettings } from './config';
import { DropdownPopup, type DropdownPopupProps } from './DropdownPopup';
import { DropdownTypeItems, type DropdownTypeItemsProps, type FilterReport } from './DropdownTypeItems';
import type { BarPlace } from './framePlace';

export interface FilterPanelOptions
  extends DropdownTypeItemsProps,
    PanelSettings,
    BarPlace,
    Pick<DropdownPopupProps, 'contentClassName' | 'showShade' | 'safeAreaInset'> {
  /** The panel goes away, with or without a report. */
  onClose?: () => void;
}

/**
 * Opens the tag filter at the bar and answers with its first report. Never rejects: a panel that is dismissed
 * leaves the promise open.
 */
export const showFilterPopupPanel = (options: FilterPanelOptions) =>
  new Promise<FilterReport>((resolve) => {
    // The close callback reads `key`, so it must not run before `Portal.add` has returned: until
    // then the constant is unassigned and reading it throws.
    const key = Portal.add(
      <FilterPanel
        {...options}
        onReport={resolve}
        onClose={() => {
          Portal.remove(key);
          options.onClose?.();
        }}
      />,
    );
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
  const { visible, hide } = useSingleShow();
  return (
    <DropdownPopup
      {...frame}
      visible={visible}
      contentClassName={cn('px-4 py-5', contentClassName)}
      onPressShade={hide}
      onPressOverlay={hide}
    >
      <DropdownTypeItems
        options={options}
        selectedData={selectedData}
        lastAction={lastAction}
        confirmText={confirmText}
        cancelText={cancelText}
        onValueChange={(report) => {
          // The caller goes first: if it throws, the promise stays unanswered and `hide` is not
          // reached.
          onValueChange?.(report);
          onReport(report);
          hide();
        }}
      />
    </DropdownPopup>
  );
}
