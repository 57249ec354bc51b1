/*
 * Dresses the select primitives in the theme's classes and places the open list in the app's own
 * portal layer. Root and group pass through unchanged; the other visible parts merge the caller's
 * classes after their defaults. The root's context ties the parts together, and the list reads
 * from it whether it is open. All parts therefore belong inside one `Select`.
 */
import { PortalHost } from '@rn-primitives/portal';
import * as SelectPrimitive from '@rn-primitives/select';
import { type ComponentProps, type ReactNode, useId } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '../icon/Icon';
import { Portal } from '../portal/Portal';

/** A list's own children, where the primitive would also take a function. */
type WithContent<Props> = Omit<Props, 'children'> & { children?: ReactNode };

export const Select = SelectPrimitive.Root;
export const SelectGroup = SelectPrimitive.Group;

export function SelectValue({ className, ...props }: ComponentProps<typeof SelectPrimitive.Value>) {
  return <SelectPrimitive.Value className={cn('text-sm text-foreground', className)} {...props} />;
}

/**
 * `disabled` is taken out of the props because it is needed twice: the primitive refuses presses
 * by it, and the classes dim the field. The arrow is added after the children, at the far end of
 * the row.
 */
export function SelectTrigger({
  className,
  children,
  disabled,
  ...props
}: WithContent<ComponentProps<typeof SelectPrimitive.Trigger>>) {
  return (
    <SelectPrimitive.Trigger
      disabled={disabled}
      className={cn(
        'h-12 flex-row items-center justify-between rounded-md border border-input bg-background px-3',
        disabled && 'opacity-50',
        className,
      )}
      {...props}
    >
      {children}
      <Icon name="arrowDown" className="size-4 fill-muted-foreground" />
    </SelectPrimitive.Trigger>
  );
}

/** The list under the trigger; a tap beside it closes it. */
export function SelectContent({
  className,
  children,
  ...props
}: WithContent<ComponentProps<typeof SelectPrimitive.Content>>) {
  // Throws or fails to find a state outside a `Select`, so this part must be drawn beneath one.
  const { open } = SelectPrimitive.useRootContext();
  // Each list gets a host name of its own. With a shared name, the lists of two selects on one
  // screen would aim at the same host.
  const hostName = useId();
  // The list travels in two steps: the primitive's portal sends it to the host of this name, and
  // the app's `Portal` decides where that host stands. The host is mounted only while the select
  // is open. Inside, the overlay fills the screen to catch taps beside the list, and the scroll
  // view limits a long list's height.
  return (
    <>
      {open && (
        <Portal>
          <PortalHost name={hostName} />
        </Portal>
      )}
      <SelectPrimitive.Portal hostName={hostName}>
        <SelectPrimitive.Overlay style={StyleSheet.absoluteFill}>
          <SelectPrimitive.Content
            position="popper"
            sideOffset={4}
            className={cn('min-w-32 rounded-md border border-border bg-background p-1', className)}
            {...props}
          >
            <SelectPrimitive.Viewport>
              <ScrollView className="max-h-80">{children}</ScrollView>
            </SelectPrimitive.Viewport>
          </SelectPrimitive.Content>
        </SelectPrimitive.Overlay>
      </SelectPrimitive.Portal>
    </>
  );
}

export function SelectLabel({ className, ...props }: ComponentProps<typeof SelectPrimitive.Label>) {
  return (
    <SelectPrimitive.Label
      className={cn('px-2 py-1.5 text-sm font-semibold text-foreground', className)}
      {...props}
    />
  );
}

/**
 * Children are left out of the type because the row's content is fixed: `ItemText` takes the text
 * from the item's `label`, and the tick shows only on the chosen item.
 */
export function SelectItem({
  className,
  disabled,
  ...props
}: Omit<ComponentProps<typeof SelectPrimitive.Item>, 'children'>) {
  return (
    <SelectPrimitive.Item
      disabled={disabled}
      className={cn(
        'flex-row items-center justify-between rounded-sm px-2 py-2 active:bg-accent',
        disabled && 'opacity-50',
        className,
      )}
      {...props}
    >
      <SelectPrimitive.ItemText className="text-sm text-foreground" />
      <SelectPrimitive.ItemIndicator>
        <Icon name="check" className="size-4 fill-primary" />
      </SelectPrimitive.ItemIndicator>
    </SelectPrimitive.Item>
  );
}

export function SelectSeparator({ className, ...props }: ComponentProps<typeof SelectPrimitive.Separator>) {
  return <SelectPrimitive.Separator className={cn('my-1 h-px bg-border', className)} {...props} />;
}

/** A phone's list scrolls by touch, so these draw nothing there. */
export const SelectScrollUpButton = () => null;
export const SelectScrollDownButton = () => null;
