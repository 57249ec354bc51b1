import { logFailure } from '../overlay/logFailure';
import { openOverlay } from '../overlay/openOverlay';
import { rootLayer } from '../overlay/rootLayer';
import { ActionSheetListItem, type ActionSheetListItemProps, type MenuItem } from './ActionSheetListItem';
import { ActionSheetView } from './ActionSheetView';

export interface MenuSheetOptions extends Pick<ActionSheetListItemProps, 'menuItemAlign' | 'showPrefix'> {
  /** An empty or null title leaves out its row, with the close icon. */
  title?: string | null;
  menuItems?: readonly MenuItem[];
  /** The row with this value carries the check mark. */
  selectedValue?: string;
  showRightIcon?: boolean;
}

/** Lets the user pick from a bottom menu. The answer has no value when the menu was closed without a choice. */
export function actionSheet({
  title = '标题',
  menuItems = [],
  selectedValue,
  showRightIcon = true,
  ...row
}: MenuSheetOptions = {}) {
  return openOverlay<{ value?: string }>(rootLayer, {
    onDismiss: ({ resolve }) => resolve({ value: undefined }),
    asFailure: (error) => {
      logFailure('actionSheet', error);
      return error;
    },
    draw: ({ resolve, remove }) => {
      const answer = (value?: string) => {
        remove();
        resolve({ value });
      };
      return (
        <ActionSheetView title={title} showRightIcon={showRightIcon} onCancel={answer}>
          {menuItems.map((item) => (
            <ActionSheetListItem
              key={`${item.value} ${item.name}`}
              {...row}
              name={item.name}
              value={item.value}
              checked={selectedValue !== undefined && selectedValue === item.value}
              onPress={answer}
            />
          ))}
        </ActionSheetView>
      );
    },
  });
}
