/*
 * Turns the navigation bar into the head of a popup, with a close button after the caller's own
 * right-hand content.
 */
import { memo } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Button } from '../button/Button';
import { HeaderIcon } from './HeaderIcon';
import { NavBar, type NavBarProps } from './NavBar';

/**
 * The omitted props are set after the spread below, so a value that slips past the types has no
 * effect.
 */
export interface PopupHeaderProps extends Omit<NavBarProps, 'showBackArrow' | 'divider'> {
  showClose?: boolean;
  onClose?: () => void;
}

/** The title bar of a popup with its close button. */
export const PopupHeader = memo(function PopupHeader({
  showClose = true,
  onClose,
  rightExtra,
  ...props
}: PopupHeaderProps) {
  // The button calls this without arguments, so `onClose` does not receive the press event.
  const close = usePersistFn(onClose);
  return (
    <NavBar
      {...props}
      showBackArrow={false}
      divider={false}
      rightExtra={
        showClose ? (
          <>
            {rightExtra}
            <Button size="sm" variant="ghost" aria-label="关闭" onPress={() => close()}>
              <HeaderIcon type="close" />
            </Button>
          </>
        ) : (
          rightExtra
        )
      }
    />
  );
});
