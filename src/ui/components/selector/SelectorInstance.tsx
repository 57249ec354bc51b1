import { callInterceptor, type Interceptor } from '@/ui/kitUtils';
import { openOverlay, turnAway } from '../overlay/openOverlay';
import { useShowing } from '../overlay/showOverlay';
import { portalLayer } from '../portal/portalLayer';
import type { TreeOption, TreeSelection, TreeValue } from '../tree/treeOption';
import { SelectorComponent, type SelectorProps } from './SelectorComponent';

type Choice = [value: TreeSelection, nodes: (TreeOption | undefined)[]];

export interface SelectorOptions<Value extends TreeValue = TreeValue>
  extends Omit<SelectorProps, 'visible' | 'options'> {
  options: readonly TreeOption<Value>[];
  /** Asked before a choice counts; a refusal leaves the popup open. */
  beforeChange?: Interceptor<Choice>;
}

interface SelectorMethodProps extends SelectorOptions {
  onDismiss?: () => void;
}

/** The popup with a state of its own: it closes by the first choice that counts, or when the user turns away. */
export function SelectorMethod({
  beforeChange,
  onChange,
  onClose,
  onDismiss,
  ...popup
}: SelectorMethodProps) {
  const { visible, isOver, end } = useShowing();
  return (
    <SelectorComponent
      {...popup}
      visible={visible}
      onChange={(...choice) => {
        if (isOver()) return;
        callInterceptor(beforeChange, { args: choice, done: () => end(() => onChange?.(...choice)) });
      }}
      onClose={() => {
        onClose?.();
        end(onDismiss);
      }}
    />
  );
}

/** Opens the popup and gives the choice; rejects with an error without a message when the user turns away. */
export function SelectorInstance<Value extends TreeValue>(
  options: SelectorOptions<Value> & { multiple: true },
): Promise<Value[]>;
export function SelectorInstance<Value extends TreeValue>(
  options: SelectorOptions<Value> & { multiple?: false },
): Promise<Value | null>;
export function SelectorInstance(options: SelectorOptions): Promise<TreeSelection>;
export function SelectorInstance({ onChange, onClosed, ...options }: SelectorOptions) {
  return openOverlay<TreeSelection>(portalLayer, {
    onClosed,
    onDismiss: turnAway,
    draw: (answer) => (
      <SelectorMethod
        {...options}
        onChange={(value, nodes) => {
          onChange?.(value, nodes);
          answer.resolve(value);
        }}
        onDismiss={() => turnAway(answer)}
        onClosed={answer.remove}
      />
    ),
  });
}
