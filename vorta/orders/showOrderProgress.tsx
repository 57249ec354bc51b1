import dayjs from 'dayjs';
import { ScrollView, useWindowDimensions } from 'react-native';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { Popup } from '@/ui/components/popup/Popup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { VortaTimeLine } from '@/ui/components/timeLine/VortaTimeLine';
import { ActiveDot } from './ActiveDot';
import type { OrderProgressItem } from './types';

interface ProgressSheetProps {
  list: readonly OrderProgressItem[];
  remove: () => void;
}

const timeText = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '');

function ProgressSheet({ list, remove }: ProgressSheetProps) {
  const { visible } = useShowing();
  const { height } = useWindowDimensions();
  return (
    <Popup.PopupComponent
      visible={visible}
      position="bottom"
      round
      safeAreaInsetBottom
      // Back closes the sheet; without this it would move the screen beneath.
      onRequestClose={() => {
        remove();
        return true;
      }}
    >
      <Popup.Header title="服务单跟踪" onClose={remove} />
      <ScrollView className="px-4" style={{ height: height / 2 }}>
        <VortaTimeLine
          items={list.map(({ content, createTime }, index) => ({
            dot: index === 0 && <ActiveDot />,
            children: (
              <>
                <Text className="text-xs text-muted-foreground">{timeText(createTime)}</Text>
                <Text className="mt-1 text-sm">{content}</Text>
              </>
            ),
          }))}
        />
      </ScrollView>
    </Popup.PopupComponent>
  );
}

/** Shows what has happened with an order. */
export const showOrderProgress = ({ list }: { list: readonly OrderProgressItem[] }) => {
  openOverlay<void>(portalLayer, {
    onDismiss: ({ resolve }) => resolve(),
    draw: ({ remove }) => <ProgressSheet list={list} remove={remove} />,
  }).catch(() => {});
};
