import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { useDropdownConfig } from './config';
import { DropdownItem } from './DropdownItem';
import { DropdownMenu } from './DropdownMenu';
import { DropdownMultiple } from './DropdownMultiple';
import { DropdownPopup } from './DropdownPopup';
import { DropdownText } from './DropdownText';
import { DropdownTime } from './DropdownTime';
import { DropdownTypeItems } from './DropdownTypeItems';
import { FilterTypeButton } from './FilterTypeButton';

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
