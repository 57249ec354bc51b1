/*
 * Shows an offered version with its notes and reports the user's choice through two callbacks. It
 * keeps no state and does not take itself away, so whoever shows it has to remove it after either
 * callback. With `force` set, both ways to decline are shut: the close button is not drawn and the
 * back press does nothing.
 */
import { Image, Pressable, ScrollView, View } from 'react-native';
import dialogPicture from '@/assets/images/update-modal-bg.png';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Button } from '@/ui/components/button/Button';
import { Mask } from '@/ui/components/mask/Mask';
import { useOverlayBack } from '@/ui/components/overlay/useOverlayBack';
import { Text } from '@/ui/components/text/Text';

interface AppUpdateDialogProps {
  /**
   * Without it the badge beside the title is left out.
   */
  version?: string;
  description: string;
  /** The user cannot decline. */
  force?: boolean;
  onConfirm: () => void;
  /**
   * Called by the back press and the close button, so never while `force` is set.
   */
  onClose: () => void;
}

/** Offers a new version. */
export function AppUpdateDialog({ version, description, force, onConfirm, onClose }: AppUpdateDialogProps) {
  // The press is reported as handled even when forced; otherwise it could go on to the screen
  // behind and leave it.
  useOverlayBack(true, () => {
    if (!force) onClose();
    return true;
  });
  return (
    <Mask isViewMask className="items-center justify-center gap-6">
      <View className="h-[331px] w-[276px] px-6 pb-5 pt-7">
        <Image source={dialogPicture} className="absolute left-0 top-0" style={{ width: 276, height: 331 }} />
        <View className="h-16 flex-row items-start gap-2">
          <Text className="text-xl font-medium text-white">发现新版本</Text>
          {version ? (
            <View className="shrink rounded-full bg-white px-2 py-0.5">
              <Text className="text-xs font-medium text-azure" numberOfLines={1}>
                {version}
              </Text>
            </View>
          ) : null}
        </View>
        <View className="flex-1" />
        <ScrollView className="mb-4 h-[140px] grow-0">
          <Text className="text-sm text-body">{description}</Text>
        </ScrollView>
        <Button className="rounded-full" onPress={onConfirm}>
          <Text>立即体验</Text>
        </Button>
      </View>
      {!force && (
        <Pressable
          role="button"
          aria-label="关闭"
          hitSlop={12}
          className="active:opacity-60"
          onPress={onClose}
        >
          <AppIcon name="close-solid" className="size-7 fill-white" />
        </Pressable>
      )}
    </Mask>
  );
}
