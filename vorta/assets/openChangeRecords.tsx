/*
 * Shows the change records of an asset in a sheet at the bottom of the screen. `openChangeRecords`
 * opens an overlay on the portal layer and hands the sheet the overlay's `remove`. The sheet keeps
 * no open state of its own: it reads `visible` from the overlay, and its header and close request
 * both call `remove`. Records go into a timeline in the order given, the first with the active
 * dot.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { Uploader } from '@/components/Uploader/Uploader';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { Popup } from '@/ui/components/popup/Popup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { VortaTimeLine } from '@/ui/components/timeLine/VortaTimeLine';
import { ActiveDot } from '../orders/ActiveDot';
import { toPreview } from '../orders/files';
import type { MaterialChangeRecord } from './types';

/**
 * Missing and empty text both become "--". Change relies on this for a record without files, where
 * it passes a label alone.
 */
const Fact = ({ label, text }: { label: string; text?: string }) => (
  <View>
    <Text className="text-xs text-muted-foreground">{label}</Text>
    <Text className="text-sm">{text || '--'}</Text>
  </View>
);

/**
 * A missing user name leaves the label by itself instead of printing "undefined". Missing files
 * and an empty list are treated alike.
 */
const Change = ({ record }: { record: MaterialChangeRecord }) => (
  <View className="gap-2">
    <View className="flex-row justify-between gap-2">
      <Text className="flex-1 text-sm font-medium">{`操作人：${record.createUserName ?? ''}`}</Text>
      <Text className="text-xs text-muted-foreground">{record.createTime}</Text>
    </View>
    <Fact label="修改内容：" text={record.content} />
    <Fact label="变更原因：" text={record.reason} />
    {record.files?.length ? (
      <View>
        <Text className="text-xs text-muted-foreground">附件：</Text>
        <Uploader.Preview list={toPreview(record.files)} />
      </View>
    ) : (
      <Fact label="附件：" />
    )}
    <Separator />
  </View>
);

interface RecordSheetProps {
  list: readonly MaterialChangeRecord[];
  remove: () => void;
}

function RecordSheet({ list, remove }: RecordSheetProps) {
  const { visible } = useShowing();
  // The list takes 60 % of the window, 480 of 800 for example, whether it holds one record, many
  // or none. The hook draws the sheet again when the window changes, as on rotation.
  const { height } = useWindowDimensions();
  return (
    <Popup.PopupComponent
      visible={visible}
      position="bottom"
      round
      safeAreaInsetBottom
      onRequestClose={() => {
        remove();
        return true;
      }}
    >
      <Popup.Header title="修改记录" onClose={remove} />
      <ScrollView className="px-4" style={{ height: height * 0.6 }}>
        {list.length ? (
          <VortaTimeLine
            items={list.map((record, index) => ({
              dot: index === 0 && <ActiveDot />,
              children: <Change record={record} />,
            }))}
          />
        ) : (
          <VortaEmpty emptyTitle="暂无记录" />
        )}
      </ScrollView>
    </Popup.PopupComponent>
  );
}

/** Shows what was changed in the register of an asset. */
export const openChangeRecords = ({ list }: { list?: readonly MaterialChangeRecord[] | null }) => {
  // Callers get no promise back, so a rejection is swallowed here; otherwise it would surface as
  // unhandled. A missing or null list becomes an empty one and shows the empty notice.
  openOverlay<void>(portalLayer, {
    onDismiss: ({ resolve }) => resolve(),
    draw: ({ remove }) => <RecordSheet list={list ?? []} remove={remove} />,
  }).catch(() => {});
};
