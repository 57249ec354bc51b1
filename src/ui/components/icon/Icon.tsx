import { useMemo } from 'react';
import { cn } from '@/ui/cn';
import { useDrawingProps } from '@/ui/hooks/useClassValues';
import { appIcons } from '@/ui/icons/appIcons';
import { findIcon } from '@/ui/icons/findIcon';
import { vortaIcons } from '@/ui/icons/vortaIcons';
import { kitApp } from '@/ui/kitApp';

export interface IconProps {
  name: string;
  /** Colour and size, such as "size-3 fill-white"; an icon keeps its own where the classes set none. */
  className?: string;
}

/** An icon of the running app by its name. */
export function Icon({ name, className }: IconProps) {
  const vorta = kitApp() === 'vorta';
  // Parts of some of the repair app's icons have no colour of their own.
  const props = useDrawingProps(cn(vorta && 'fill-black', className));
  const Drawing = useMemo(() => findIcon(vorta ? vortaIcons : appIcons, name), [vorta, name]);
  return Drawing ? <Drawing {...props} /> : null;
}

export const getArrowOutline = (direction: 'up' | 'down') =>
  direction === 'up' ? 'ChevronUp' : 'ChevronDown';
