/*
 * Draws one row of a shop or organisation list, with an icon that tells what a press leads to.
 */
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';

interface ShopListItemProps {
  name: string;
  onPress: () => void;
  showCameraIcon?: boolean;
  /** An arrow, for what opens further rows. */
  isRightIconVisible?: boolean;
}

/**
 * The order counts: the arrow wins over a camera, so an organisation doesn't show a camera state.
 * A row with neither flag gets the disabled camera.
 */
const iconOf = ({ isRightIconVisible = false, showCameraIcon }: ShopListItemProps) => {
  if (isRightIconVisible) return <AppIcon name="chevron-small-right" className="size-6 stroke-placeholder" />;
  if (showCameraIcon) return <AppIcon name="camera" className="size-6 stroke-primary" />;
  return <AppIcon name="CameraDisabled" className="size-6 stroke-placeholder" />;
};

export const ShopListItem = (props: ShopListItemProps) => (
  <ActionSheetListItem
    name={props.name}
    onPress={props.onPress}
    textClassName="text-base"
    rightIcon={iconOf(props)}
  />
);
