import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { Popup } from '@/ui/components/popup/Popup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { VortaTimeLine } from '@/ui/components/timeLine/VortaTimeLine';
import { ActiveDot } from './ActiveDot';

interface History<Entry> {
  title: string;
  /** Of the window's height. */
  share: number;
  /** The newest first. */
  list: readonly Entry[];
  draw: (entry: Entry) => ReactNode;
  /** Stands in place of the entries when there are none. */
  empty?: ReactNode;
}

interface HistorySheetProps<Entry> extends History<Entry> {
  remove: () => void;
}

function HistorySheet<Entry>({ title, share, list, draw, empty, remove }: HistorySheetProps<Entry>) {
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
      <Popup.Header title={title} onClose={remove} />
      <ScrollView className="px-4" style={{ height: height * share }}>
        {list.length ? (
          <VortaTimeLine
            items={list.map((entry, index) => ({ dot: index === 0 && <ActiveDot />, children: draw(entry) }))}
          />
        ) : (
          empty
        )}
      </ScrollView>
    </Popup.PopupComponent>
  );
}

/** Shows in a sheet what has happened, step by step. */
export const openHistory = <Entry,>(history: History<Entry>) => {
  openOverlay<void>(portalLayer, {
    onDismiss: ({ resolve }) => resolve(),
    draw: ({ remove }) => <HistorySheet {...history} remove={remove} />,
  }).catch(() => {});
};
