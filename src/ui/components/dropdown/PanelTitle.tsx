import { type PanelSettings, usePanelSettings } from './config';
import { DropdownText, type DropdownTextProps } from './DropdownText';
import type { BarPlace } from './framePlace';
import { useBarPanel } from './useBarPanel';

/** What the owners of all titles with a panel can set. */
export interface PanelTitleOptions
  extends PanelSettings,
    Omit<DropdownTextProps, 'title' | 'active' | 'badge' | 'onPress' | 'className'> {
  loading?: boolean;
  titleClassName?: string;
}

interface PanelTitleProps extends PanelTitleOptions, Pick<DropdownTextProps, 'title' | 'badge'> {
  /** Opens the panel and settles when that is over. */
  open: (panel: BarPlace & PanelSettings) => Promise<unknown>;
}

/** A title that opens its panel at a press and is marked until that is over. */
export function PanelTitle({
  title,
  loading = false,
  disabled = false,
  duration,
  zIndex,
  closeOnPressOutside,
  titleClassName,
  open,
  ...cell
}: PanelTitleProps) {
  const settings = usePanelSettings({ duration, zIndex, closeOnPressOutside });
  const [active, press] = useBarPanel((place) => open({ ...place, ...settings }));
  return (
    <DropdownText
      {...cell}
      title={loading ? '加载中...' : title}
      active={active}
      disabled={disabled || loading}
      className={titleClassName}
      onPress={press}
    />
  );
}
