import { createContext, type RefObject, useContext } from 'react';
import type { View } from 'react-native';
import { getDefaultValue } from '@/ui/kitUtils';
import type { BarPlace } from './framePlace';

/** How the panels of a bar open. A member's own settings win over its bar's. */
export interface PanelSettings {
  /** Milliseconds of a panel's movement. */
  duration?: number;
  zIndex?: number;
  closeOnPressOutside?: boolean;
}

/** What a bar shares with everything in it. */
export interface DropdownConfig extends PanelSettings {
  titleClassName?: string;
  titleTextClassName?: string;
  iconClassName?: string;
  /** Panels open on the roomier side whatever this says. */
  direction?: 'up' | 'down';
  /** The bar's view, by which a panel finds its place. */
  MenuRef?: RefObject<View | null>;
}

export const DropdownContext = createContext<DropdownConfig>({});

/** The settings of the enclosing bar; an empty record outside any. */
export const useDropdownConfig = () => useContext(DropdownContext);

/** The settings with which a member of the bar opens its panel. */
export function usePanelSettings(own: PanelSettings): PanelSettings {
  const config = useDropdownConfig();
  return {
    duration: getDefaultValue(own.duration, config.duration),
    zIndex: getDefaultValue(own.zIndex, config.zIndex),
    closeOnPressOutside: getDefaultValue(own.closeOnPressOutside, config.closeOnPressOutside),
  };
}

/** Tells the bar's place later; never when the bar is not on the screen. */
export const measureBar = ({ MenuRef }: DropdownConfig, onMeasured: (place: BarPlace) => void) =>
  MenuRef?.current?.measure((_x, _y, _width, targetHeight, _pageX, targetPageY) =>
    onMeasured({ targetHeight, targetPageY }),
  );
