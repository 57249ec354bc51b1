/*
 * Shows a sheet of entries and settles a promise with the pressed one, or rejects it on cancel.
 * `Instance` opens an overlay and draws `Sheet`, which turns presses into calls of the close
 * check, the response callback and the overlay's answer. An entry has to pass the check before the
 * sheet closes. Cancel follows the same order in the main app but closes first in the repair app.
 * The exported component offers the same parts for a sheet declared by hand.
 */
import { useRef, useState } from 'react';
import { kitApp } from '@/ui/kitApp';
import { attachPropertiesToComponent, callInterceptor, type Interceptor } from '@/ui/kitUtils';
import { type OverlayAnswer, openOverlay } from '../overlay/openOverlay';
import { useShowing } from '../overlay/showOverlay';
import { Portal } from '../portal/Portal';
import { portalLayer } from '../portal/portalLayer';
import { Text } from '../text/Text';
import {
  ActionSheetAction,
  ActionSheetContainer,
  ActionSheetContent,
  ActionSheetDescription,
  ActionSheetFooter,
  ActionSheetHeader,
  ActionSheetItem,
  ActionSheetRoot,
  type ActionSheetRootProps,
  ActionSheetTitle,
} from './sheetParts';

export interface ActionSheetEntry {
  name: string;
  disabled?: boolean;
  /** Takes no presses, though it looks as if it did. */
  loading?: boolean;
  /** Called at every press that counts, before the close check. */
  callback?: () => void;
}

/**
 * One tuple serves as both the arguments of the close check and those of `onResponse`, so the two
 * are told the same thing.
 */
type Response<Entry> = [action: 'item', item: Entry | ActionSheetEntry, index: number] | [action: 'cancel'];

export interface ActionSheetOptions<Entry extends ActionSheetEntry = ActionSheetEntry> {
  actions: readonly (Entry | string)[];
  title?: string | null;
  description?: string | null;
  /** Without it the sheet has no cancel action. */
  cancelText?: string | null;
  beforeClose?: Interceptor<Response<Entry>>;
  /** Told each press that the close check allows, also when that comes after the answer. */
  onResponse?: (...response: Response<Entry>) => void;
  onClosed?: () => void;
}

export interface ActionSheetResult<Entry> {
  item: Entry | ActionSheetEntry;
  /**
   * Place in the `actions` passed, which tells entries of the same name apart.
   */
  index: number;
}

/** Lets the user pick one entry. The cancel action rejects with an error whose message is "cancel". */
const Instance = <Entry extends ActionSheetEntry>(options: ActionSheetOptions<Entry>) =>
  openOverlay<ActionSheetResult<Entry>>(portalLayer, {
    // In the repair app only a cancel tells it.
    onClosed: kitApp() === 'vorta' ? undefined : options.onClosed,
    onDismiss: cancelled,
    draw: (answer) => (
      <Sheet
        {...options}
        onChosen={answer.resolve}
        onCancelled={() => cancelled(answer)}
        remove={answer.remove}
      />
    ),
  });

/**
 * Needs only `reject`, so it serves both as the overlay's dismiss handler and as the cancel of the
 * drawn sheet.
 */
const cancelled = ({ reject }: Pick<OverlayAnswer<unknown>, 'reject'>) => reject(new Error('cancel'));

interface SheetProps<Entry extends ActionSheetEntry> extends ActionSheetOptions<Entry> {
  onChosen: (result: ActionSheetResult<Entry>) => void;
  onCancelled: () => void;
  remove: () => void;
}

function Sheet<Entry extends ActionSheetEntry>({
  actions,
  title,
  description,
  cancelText,
  beforeClose,
  onResponse,
  onClosed,
  onChosen,
  onCancelled,
  remove,
}: SheetProps<Entry>) {
  const isRepair = kitApp() === 'vorta';
  const { visible, isOver, end } = useShowing();
  // Fixed at the first drawing, so later changes to `actions` are not followed. A string becomes
  // an object with that name, and the index in the key keeps equal names apart: two entries 甲 get
  // "甲 0" and "甲 1".
  const [entries] = useState(() =>
    actions.map((entry, index) => {
      const item: Entry | ActionSheetEntry = typeof entry === 'string' ? { name: entry } : entry;
      return { item, index, key: `${item.name} ${index}` };
    }),
  );
  /** The entries whose close check has not answered yet. */
  const checked = useRef(new Set<number>());

  const choose = (item: Entry | ActionSheetEntry, index: number) => {
    // Pending checks are noted per entry, so another entry can still be pressed meanwhile and its
    // check runs alongside.
    if (isOver() || item.disabled || item.loading || checked.current.has(index)) return;
    item.callback?.();
    // Noted before the check starts, so that a second press on this entry finds it there.
    checked.current.add(index);
    callInterceptor(beforeClose, {
      args: ['item', item, index],
      canceled: () => checked.current.clear(),
      // May run twice when two checks are allowed. Each run tells its response, but the promise
      // keeps the first result.
      done: () => {
        checked.current.clear();
        end();
        // `finally` settles the promise even when the caller's callback throws; otherwise whoever
        // awaits the sheet would wait for good.
        try {
          onResponse?.('item', item, index);
        } finally {
          onChosen({ item, index });
        }
      },
    });
  };

  // As with an entry, the rejection follows even if the response callback throws.
  const tellCancel = () => {
    try {
      onResponse?.('cancel');
    } finally {
      onCancelled();
    }
  };
  const cancel = () => {
    // The two apps differ in order. Here the sheet hides, is removed and reports its closing, and
    // only then is the check asked; its answer merely decides whether `onResponse` hears of the
    // cancel. The promise is rejected either way.
    if (isRepair) {
      end(() => {
        remove();
        onClosed?.();
        // The sheet is gone by now: a refusal cannot keep its caller waiting.
        callInterceptor(beforeClose, { args: ['cancel'], canceled: onCancelled, done: tellCancel });
      });
    } else if (!isOver()) {
      // Without a `canceled` handler a refusal does nothing, so the sheet stays open and its
      // promise pending.
      callInterceptor(beforeClose, {
        args: ['cancel'],
        done: () => {
          // Hiding begins before the caller is told, so `isOver` already turns down further
          // presses during the callback.
          end();
          tellCancel();
        },
      });
    }
  };

  const hasTitle = isGiven(title);
  const hasDescription = isGiven(description);
  // With a title and no description, the main app shows a header and the repair app does not.
  const hasHeader = isRepair ? hasTitle && hasDescription : hasTitle || hasDescription;
  // `visible` turning false only starts the hiding; the overlay is removed once the root reports
  // that it has closed.
  return (
    <ActionSheetRoot open={visible} onClosed={remove}>
      <ActionSheetContainer>
        {hasHeader && (
          <ActionSheetHeader>
            {hasTitle && <ActionSheetTitle>{title}</ActionSheetTitle>}
            {hasDescription && <ActionSheetDescription>{description}</ActionSheetDescription>}
          </ActionSheetHeader>
        )}
        <ActionSheetContent>
          {entries.map(({ item, index, key }) => (
            <ActionSheetItem key={key} disabled={item.disabled} onPress={() => choose(item, index)}>
              <Text className="font-normal">{item.name}</Text>
            </ActionSheetItem>
          ))}
        </ActionSheetContent>
        {isGiven(cancelText) && (
          <ActionSheetFooter>
            <ActionSheetAction onPress={cancel}>
              <Text className="font-normal">{cancelText}</Text>
            </ActionSheetAction>
          </ActionSheetFooter>
        )}
      </ActionSheetContainer>
    </ActionSheetRoot>
  );
}

/**
 * Tests for absence and not for truthiness, so a text of length zero still counts as given.
 */
const isGiven = (text?: string | null) => text !== undefined && text !== null;

/**
 * Called as a component, it draws the root in a portal and leaves opening and closing to the
 * caller's properties; `Instance` manages both by itself.
 */
export const ActionSheet = attachPropertiesToComponent(
  (props: ActionSheetRootProps) => (
    <Portal>
      <ActionSheetRoot {...props} />
    </Portal>
  ),
  {
    Container: ActionSheetContainer,
    Header: ActionSheetHeader,
    Content: ActionSheetContent,
    Item: ActionSheetItem,
    Footer: ActionSheetFooter,
    Title: ActionSheetTitle,
    Description: ActionSheetDescription,
    Action: ActionSheetAction,
    Instance,
  },
);
