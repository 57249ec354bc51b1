/*
 * Draws a question mark icon that toggles a small bubble with a title, a text and a sample
 * picture. The open state lives in here: the parent can't set it and just hears of changes through
 * `onChange`. The icon, the cross and the handler given to `useOverlayBack` go through `show`, so
 * the state and the parent are told the same.
 */
import { useState } from 'react';
import { type ImageSourcePropType, Pressable, View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { VortaImage } from '@/ui/components/image/Image';
import { useOverlayBack } from '@/ui/components/overlay/useOverlayBack';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Text } from '@/ui/components/text/Text';

interface SampleTipProps {
  desc?: string;
  source?: ImageSourcePropType;
  onChange?: (isOpen: boolean) => void;
}

/** Shows what a photo should look like. */
export function SampleTip({ desc, source, onChange }: SampleTipProps) {
  const [isOpen, setOpen] = useState(false);
  // `next` is passed on as it is, not read back from `isOpen`, which still has its old value until
  // the next render.
  const show = (next: boolean) => {
    setOpen(next);
    onChange?.(next);
  };
  useOverlayBack(isOpen, dismissedBy(() => show(false)).onRequestClose, false);
  return (
    <View className="justify-center">
      <Pressable role="button" aria-label="示例图" hitSlop={12} onPress={() => show(!isOpen)}>
        <Icon name="vorta-question-circle" />
      </Pressable>
      {isOpen && (
        <View className="absolute left-7 w-44 gap-1 rounded-lg bg-white p-3 shadow-lg">
          <View className="absolute top-1/2 -left-1 size-2.5 rotate-45 bg-white" />
          <View className="flex-row justify-between">
            <Text className="text-sm font-medium">示例图</Text>
            <Pressable role="button" aria-label="关闭" hitSlop={15} onPress={() => show(false)}>
              <Icon name="vorta-close" />
            </Pressable>
          </View>
          <Text className="text-xs text-muted-foreground">{desc}</Text>
          <VortaImage preview source={source} showLoading={false} className="size-14" />
        </View>
      )}
    </View>
  );
}
