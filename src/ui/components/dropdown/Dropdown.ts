import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { useDropdownConfig } from './config';
import { DropdownMenu } from './DropdownMenu';
import { DropdownPopup } from './DropdownPopup';
import { DropdownText } from './DropdownText';
import { DropdownItem } from './options/DropdownItem';
import { DropdownMultiple } from './options/DropdownMultiple';
import { DropdownTypeItems } from './tags/DropdownTypeItems';
import { FilterTypeButton } from './tags/FilterTypeButton';
import { DropdownTime } from './time/DropdownTime';

/** A filter bar; its members are what stands in it. */
export const Dropdown = attachPropertiesToComponent(DropdownMenu, {
  Item: DropdownItem,
  Multiple: DropdownMultiple,
  Text: DropdownText,
  Popup: DropdownPopup,
  useDropdownConfig,
  Button: FilterTypeButton,
  Time: DropdownTime,
  TypeItems: DropdownTypeItems,
});
