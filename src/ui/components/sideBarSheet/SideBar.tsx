import { mountRootLayer } from '../overlay/rootLayer';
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
export const SideBar = <Value,>({ onModalConfirm, omModalCancel, ...look }: SideBarOptions<Value> = {}) =>
  new Promise<SideBarAnswer>((resolve) => {
    let isOver = false;
    const end = (tell?: () => void, value?: string) => {
      if (isOver) return;
      isOver = true;
      try {
        tell?.();
      } finally {
        instance.destroy();
        resolve({ value });
      }
    };
    const instance = mountRootLayer(
      <SideBarSheet<Value>
        {...look}
        onItemSelected={(value) => end(undefined, value)}
        onConfirm={(value) => end(() => onModalConfirm?.(value))}
        onCancel={() => end(omModalCancel)}
      />,
    );
    if (!look.menuItems?.length) resolve({ instance });
  });
