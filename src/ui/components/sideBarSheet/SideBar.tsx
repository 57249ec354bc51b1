import { type OverlayAnswer, openOverlay } from '../overlay/openOverlay';
import { rootLayer } from '../overlay/rootLayer';
import type { OverlayHandle } from '../overlay/rootOverlay';
import { type SheetLook, SideBarSheet } from './SideBarSheet';

export interface SideBarOptions<Value = unknown> extends SheetLook {
  /** Told of the value that the content confirmed; the foot's own button has none. */
  onModalConfirm?: (value?: Value) => void;
  omModalCancel?: () => void;
}

export interface SideBarAnswer {
  /** The menu's choice; absent when the sheet was left without one. */
  value?: string;
  /** Removes a sheet with content of its own, without calling anything. */
  instance?: OverlayHandle;
}

/**
 * Opens a sheet over the screen. With a menu the promise waits for the user. With content it resolves at once,
 * and the end of the sheet reaches the caller through the callbacks alone.
 */
export function SideBar<Value>({ onModalConfirm, omModalCancel, ...look }: SideBarOptions<Value> = {}) {
  let isOver = false;
  const end = (answer: OverlayAnswer<SideBarAnswer>, tell?: () => void, value?: string) => {
    if (isOver) return;
    isOver = true;
    try {
      tell?.();
    } finally {
      answer.remove();
      answer.resolve({ value });
    }
  };
  return openOverlay<SideBarAnswer>(rootLayer, {
    onDismiss: (answer) => end(answer, omModalCancel),
    draw: (answer) => {
      if (!look.menuItems?.length) answer.resolve({ instance: { destroy: () => end(answer) } });
      return (
        <SideBarSheet<Value>
          {...look}
          onItemSelected={(value) => end(answer, undefined, value)}
          onConfirm={(value) => end(answer, () => onModalConfirm?.(value))}
          onCancel={() => end(answer, omModalCancel)}
        />
      );
    },
  });
}
