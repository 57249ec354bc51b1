import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { CheckboxGroup } from './CheckboxGroup';
import { CheckboxIcon } from './CheckboxIcon';
import { SingleCheckbox } from './SingleCheckbox';

/** The main app's check box, alone or in a group. */
export const Checkbox = attachPropertiesToComponent(SingleCheckbox, {
  Icon: CheckboxIcon,
  Group: CheckboxGroup,
});
