import { useMemo } from 'react';
import { cn } from '@/ui/cn';
import { useDrawingProps } from '@/ui/hooks/useClassValues';
import { appIcons } from '@/ui/icons/appIcons';
import { findIcon } from '@/ui/icons/findIcon';

export interface AppIconProps {
  name?: string;
  className?: string;
}

/** The first of the main app's icons whose name contains the given one, black unless the classes say otherwise. */
export function AppIcon({ name = 'account', className }: AppIconProps) {
  const props = useDrawingProps(cn('fill-black', className));
  const Drawing = useMemo(() => findIcon(appIcons, name), [name]);
  return Drawing ? <Drawing {...props} /> : null;
}
