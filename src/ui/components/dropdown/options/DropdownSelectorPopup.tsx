/*
 * Wraps the selector panel in an overlay and turns its callbacks into one promise. The options
 * pass through to the panel; a confirm resolves with the value and its nodes, while a cancel or a
 * dismissal of the overlay goes to `turnAway`.
 */
import { openOverlay, turnAway } from '../../overlay/openOverlay';
import { portalLayer } from '../../portal/portalLayer';
import type { TreeSelection, TreeValue } from '../../tree/treeOption';
import { DropdownSelectorMethod, type SelectorPanelOptions } from './DropdownSelectorMethod';
import type { DropdownOption } from './dropdownOption';

interface Choice<Value, Node> {
  value: Value;
  /** The node of each chosen value. */
  data: (Node | undefined)[];
}

interface ValueOptions<Value extends TreeValue> extends SelectorPanelOptions {
  options: readonly DropdownOption<Value>[];
}

/** Opens the panel at the bar and gives the choice; rejects with an error without a message when it is dismissed. */
export function DropdownSelectorPopup<Value extends TreeValue>(
  options: ValueOptions<Value> & { multiple: true },
): Promise<Choice<Value[], DropdownOption<Value>>>;
/**
 * A null value means that the chosen row was let go; `data` is then empty.
 */
export function DropdownSelectorPopup<Value extends TreeValue>(
  options: ValueOptions<Value> & { multiple?: false },
): Promise<Choice<Value | null, DropdownOption<Value>>>;
export function DropdownSelectorPopup(options: SelectorPanelOptions) {
  return openOverlay<Choice<TreeSelection, DropdownOption>>(portalLayer, {
    onDismiss: turnAway,
    draw: (answer) => (
      <DropdownSelectorMethod
        {...options}
        onConfirm={(value, data) => {
          // The owner's own callback runs before the promise settles. The overlay is not removed
          // here but at `onClosed`, so the panel stays mounted until it has closed.
          options.onConfirm?.(value, data);
          answer.resolve({ value, data });
        }}
        onCancel={() => {
          options.onCancel?.();
          turnAway(answer);
        }}
        onClosed={answer.remove}
      />
    ),
  });
}
