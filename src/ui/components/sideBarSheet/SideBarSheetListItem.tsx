/*
 * Draws a menu row through `ActionSheetListItem`, with a check mark at the right of the checked
 * one unless the caller passes a `rightIcon` of its own.
 */
import { ActionSheetListItem, type ActionSheetListItemProps } from '../actionSheet/ActionSheetListItem';
import { AppIcon } from '../appIcon/AppIcon';

export type SideBarSheetListItemProps = Omit<ActionSheetListItemProps, 'menuItemAlign'>;

/** A row of the sheet's menu. */
export const SideBarSheetListItem = ({ checked, rightIcon, ...props }: SideBarSheetListItemProps) => (
  <ActionSheetListItem
    {...props}
    checked={checked}
    rightIcon={rightIcon || (checked && <AppIcon name="check" className="size-[18px] fill-azure" />)}
  />
);
