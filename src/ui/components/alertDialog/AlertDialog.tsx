/*
 * Puts a yes-or-no question above the screens in one of two ways. A call to `Instance` opens an
 * overlay in the portal layer and passes the user's choice out through `resolve`; alternatively a
 * caller composes the parts in JSX and controls `open` itself. On the first path the options go to
 * the inner `Dialog`, whose two buttons report back through `onAnswer`.
 */
import { type ComponentProps, isValidElement, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { cn } from '@/ui/cn';
import { kitApp } from '@/ui/kitApp';
import { attachPropertiesToComponent, hasContent } from '@/ui/kitUtils';
import { openOverlay } from '../overlay/openOverlay';
import { Portal } from '../portal/Portal';
import { portalLayer } from '../portal/portalLayer';
import { LibrarySeparator } from '../separator/LibrarySeparator';
import { Separator } from '../separator/Separator';
import { Text } from '../text/Text';
import {
  AlertDialogAction,
  AlertDialogCancel,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogRoot,
  AlertDialogTitle,
} from './alertDialogParts';

export interface AlertDialogOptions {
  title?: ReactNode;
  description?: ReactNode;
  showCancel?: boolean;
  confirmBtnTitle?: string;
}

export type AlertDialogAnswer = 'confirm' | 'cancel';

/** Asks for a decision. Only the dialog's own buttons end it. */
export const Instance = (options: AlertDialogOptions) =>
  openOverlay<AlertDialogAnswer>(portalLayer, {
    // A dismissal that comes from elsewhere than the buttons is answered as 'cancel', so callers
    // have two outcomes to handle and no third.
    onDismiss: ({ resolve }) => resolve('cancel'),
    draw: ({ resolve, remove }) => (
      <Dialog
        {...options}
        onAnswer={(answer) => {
          // Keep this order: if removal ever runs `onDismiss`, its 'cancel' would otherwise be
          // given before the button's own answer.
          resolve(answer);
          remove();
        }}
      />
    ),
  });

/**
 * With a description the header ends in `pb-2` and the scroll area closes the body with `pb-5`; a
 * title alone brings `pb-5` itself. Elements passed as title or description are drawn without the
 * parts' text styles.
 */
function Dialog({
  title,
  description,
  showCancel = true,
  confirmBtnTitle = '确定',
  onAnswer,
}: AlertDialogOptions & { onAnswer: (answer: AlertDialogAnswer) => void }) {
  // Here the header is drawn even without a title, and its padding keeps the description off the
  // top edge. Otherwise an untitled description gets its own `pt-5`.
  const isRepair = kitApp() === 'vorta';
  const hasTitle = hasContent(title);
  const hasDescription = hasContent(description);
  const Line = isRepair ? Separator : LibrarySeparator;
  return (
    <AlertDialogRoot open>
      <AlertDialogContent>
        {(hasTitle || isRepair) && (
          <AlertDialogHeader className={hasDescription ? 'pb-2' : 'pb-5'}>
            {isValidElement(title) ? (
              title
            ) : (
              <AlertDialogTitle className={cn(!hasDescription && 'text-[17px]')}>{title}</AlertDialogTitle>
            )}
          </AlertDialogHeader>
        )}
        {hasDescription && (
          <ScrollView
            className="max-h-80 grow-0"
            contentContainerClassName={cn('px-5 pb-5', !hasTitle && !isRepair && 'pt-5')}
          >
            {isValidElement(description) ? (
              description
            ) : (
              <AlertDialogDescription>{description}</AlertDialogDescription>
            )}
          </ScrollView>
        )}
        <AlertDialogFooter>
          {showCancel && (
            <AlertDialogCancel onPress={() => onAnswer('cancel')}>
              <Text>取消</Text>
            </AlertDialogCancel>
          )}
          <Line orientation="vertical" />
          <AlertDialogAction onPress={() => onAnswer('confirm')}>
            <Text>{confirmBtnTitle}</Text>
          </AlertDialogAction>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialogRoot>
  );
}

/**
 * The root is absolutely positioned and fills whatever holds it, so it has to sit in the portal to
 * cover more than the caller's own parent view.
 */
function AlertDialogInPortal(props: ComponentProps<typeof AlertDialogRoot>) {
  return (
    <Portal>
      <AlertDialogRoot {...props} />
    </Portal>
  );
}

/**
 * `AlertDialog.Dialog` is the function that opens a dialog, not a component to render.
 */
export const AlertDialog = attachPropertiesToComponent(AlertDialogInPortal, {
  AlertDialogContent,
  AlertDialogHeader,
  AlertDialogTitle,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogCancel,
  AlertDialogAction,
  Dialog: Instance,
});
