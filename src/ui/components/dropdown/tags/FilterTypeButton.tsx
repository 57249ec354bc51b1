/*
 * Draws the button that opens the tag filter and remembers how the last report ended. Pressing it
 * goes through `useBarPanel`, which supplies the place, and opens the panel with the caller's
 * options, the settings and that memory. The panel's report comes back through `report`, and the
 * next opening reads the action stored there.
 */
import { type ReactNode, useRef } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Icon } from '../../icon/Icon';
import { Text } from '../../text/Text';
import { usePanelSettings } from '../config';
import type { BarPlace } from '../framePlace';
import { useBarPanel } from '../useBarPanel';
import type { FilterAction, FilterReport } from './DropdownTypeItems';
import { type FilterPanelOptions, showFilterPopupPanel } from './showFilterPopupPanel';

export interface FilterTypeButtonProps
  extends Omit<FilterPanelOptions, keyof BarPlace | 'lastAction' | 'onClose'> {
  btnText?: string;
  customIcon?: ReactNode;
  /** Draws something else in the button's place, which opens the panel by `handleShowPanel`. */
  children?: (button: { handleShowPanel: () => void }) => ReactNode;
}

/** The end of a filter bar: opens the tag filter. */
export function FilterTypeButton({
  btnText = '筛选',
  customIcon,
  children,
  ...options
}: FilterTypeButtonProps) {
  const settings = usePanelSettings(options);
  // Kept here because the panel's own state goes with it. After a reset the next opening starts
  // from the defaults, even if the owner still passes the old `selectedData`; a confirm switches
  // back to that data.
  const lastAction = useRef<FilterAction>(undefined);
  // The action is stored after the caller returns, so a report that throws does not count as the
  // last action.
  const report = usePersistFn((given: FilterReport) => {
    options.onValueChange?.(given);
    lastAction.current = given.action;
  });
  const [, handleShowPanel] = useBarPanel(
    (place) =>
      new Promise<void>((onClose, onFailure) => {
        // The outer promise settles on close, not on the report, because a dismissed panel never
        // answers its own promise.
        showFilterPopupPanel({
          ...options,
          ...settings,
          ...place,
          lastAction: lastAction.current,
          onValueChange: report,
          onClose,
        }).catch(onFailure);
      }),
  );
  if (children) return children({ handleShowPanel });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      className="h-full w-16 flex-row items-center justify-center gap-0.5"
      onPress={handleShowPanel}
    >
      <Text numberOfLines={1} className="shrink text-sm text-caption">
        {btnText}
      </Text>
      {customIcon ?? (
        <View className="shrink-0">
          <Icon name="search-solid" className="size-4 fill-placeholder" />
        </View>
      )}
    </TouchableOpacity>
  );
}
