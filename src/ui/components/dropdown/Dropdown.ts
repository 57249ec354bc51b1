import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { useDropdownConfig } from './config';
import { DropdownMenu } from './DropdownMenu';
import { DropdownPopup } from './DropdownPopup';
import { DropdownText } from './DropdownText';
import { DropdownTypeItems } from './DropdownTypeItems';
import { FilterTypeButton } from './FilterTypeButton';

/** A filter bar; its members are what stands in it. */
export const Dropdown = attachPropertiesToComponent(DropdownMenu, {
  Text: DropdownText,
  Popup: DropdownPopup,
  useDropdownConfig,
  Button: FilterTypeButton,
  TypeItems: DropdownTypeItems,
});
