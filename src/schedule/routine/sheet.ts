import type { ReactElement } from 'react';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import type { SheetContentProps } from '@/ui/components/sideBarSheet/SideBarSheet';
import type { RoutineTaskItem } from './routineTask';

/** What every sheet about a routine task gets; the sheet itself adds `onConfirm` and `onCancel`, which close it. */
export interface RoutineSheetProps extends SheetContentProps {
  task: RoutineTaskItem;
  /** Called when the task has changed. */
  onUpdate?: () => unknown;
}

/** Shows a form over the screen until it is left; tells whether it was confirmed. */
export const openSheet = (title: string, children: ReactElement) =>
  new Promise<boolean>((resolve, reject) => {
    SideBar({
      title,
      children,
      showCancel: false,
      showConfirm: true,
      onModalConfirm: () => resolve(true),
      omModalCancel: () => resolve(false),
    }).catch(reject);
  });
