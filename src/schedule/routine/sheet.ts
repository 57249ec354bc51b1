import type { ReactElement } from 'react';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import type { SheetContentProps } from '@/ui/components/sideBarSheet/SideBarSheet';
import type { RoutineTaskItem } from './routineTask';

/** What every sheet about a routine task gets; the sheet itself adds `onConfirm` and `onCancel`, which close it. */
export interface RoutineSheetProps extends SheetContentProps {
  task: RoutineTaskItem;
  /** Called when the task has changed, or may have without a reply; ends when its list has been loaded again. */
  onUpdate?: () => unknown;
  /** Called when a change has failed: the task may no longer be what the list shows. */
  onFailure?: () => void;
}

/** Shows a form over the screen. `left` tells, once it is gone, whether `close` or the user has ended it. */
export const openSheet = (title: string, children: ReactElement) => {
  let close = () => {};
  const left = new Promise<'closed' | 'left'>((resolve, reject) => {
    const leave = () => resolve('left');
    SideBar({
      title,
      children,
      showCancel: false,
      showConfirm: true,
      onModalConfirm: leave,
      omModalCancel: leave,
    }).then(({ instance }) => {
      close = () => {
        instance?.destroy();
        resolve('closed');
      };
    }, reject);
  });
  return { left, close: () => close() };
};
