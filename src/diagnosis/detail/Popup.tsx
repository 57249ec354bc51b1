import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup as Panel } from '@/ui/components/popup/Popup';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

interface PopupContent {
  /** An empty one leaves out the title bar. */
  title?: string;
  showRightIcon?: boolean;
  children?: ReactNode;
}

export interface ReadingPopupHandle {
  /** Without a content the last one is shown again. */
  onOpen: (content?: PopupContent) => void;
  onClose: () => void;
}

/** A sheet to read in; its owner says what it holds. */
export function Popup({ ref }: { ref: Ref<ReadingPopupHandle> }) {
  const [visible, setVisible] = useState(false);
  const [{ title = '标题', showRightIcon = true, children }, setContent] = useState<PopupContent>({});
  const open = usePersistFn((content?: PopupContent) => {
    if (content) setContent(content);
    setVisible(true);
  });
  const close = usePersistFn(() => setVisible(false));
  useImperativeHandle(ref, () => ({ onOpen: open, onClose: close }), [open, close]);
  return (
    <Panel
      visible={visible}
      position="bottom"
      round
      destroyOnClosed
      safeAreaInsetBottom
      // Without a close icon there would be no way out.
      closeOnPressOverlay={!title || !showRightIcon}
      {...dismissedBy(close)}
    >
      {title ? (
        <Panel.Header
          leftExtra={<Text className="text-base font-medium">{title}</Text>}
          className="border-b border-rule"
          showClose={showRightIcon}
          onClose={close}
        />
      ) : (
        <View className="h-3" />
      )}
      <ScrollView className="max-h-[300px] grow-0" contentContainerClassName="p-4">
        {children}
      </ScrollView>
    </Panel>
  );
}
