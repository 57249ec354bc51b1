/*
 * Opens bottom sheets that tell why an item has failed. openSheet puts a Sheet into an overlay and
 * gives back its result, which settles once the sheet is closed or dismissed. One popup lists
 * reasons that the caller already has; the other draws BelowStandard, which fetches the audit's
 * findings while the sheet is open. reasonsIn brings the listed reasons and the free text into one
 * list for both answers and audit rows.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import type { UploadedFile } from '@/shell/media/types';
import { type BelowStandardItem, useGetBelowStandard } from '@/task/taskApi/rectificationSteps';
import type { ServiceId } from '@/task/types';
import { MediaTiles } from '@/task/worksheet/MediaTiles';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { BottomPopupComponent } from '@/ui/components/popup/BottomPopup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';

interface SheetProps {
  title: string;
  children: ReactNode;
  /**
   * Runs after the popup has closed, unlike the popup's onClose, which merely starts the closing.
   */
  onClosed: () => void;
}

function Sheet({ title, children, onClosed }: SheetProps) {
  // `end` starts the closing while the sheet stays mounted; the overlay is taken away from
  // onClosed. Removing it at once would cut the closing short.
  const { visible, end } = useShowing();
  return (
    <BottomPopupComponent title={title} visible={visible} onClose={() => end()} onClosed={onClosed}>
      <ScrollView className="max-h-96 px-4 py-2">{children}</ScrollView>
    </BottomPopupComponent>
  );
}

const openSheet = (title: string, content: ReactNode) =>
  openOverlay<void>(portalLayer, {
    // A dismissal resolves as well, so that a caller awaiting the sheet is not left hanging.
    onDismiss: ({ resolve }) => resolve(),
    draw: ({ resolve, remove }) => (
      <Sheet
        title={title}
        onClosed={() => {
          // Removed before it is resolved, so the code that awaits the sheet goes on after its
          // removal was asked for.
          remove();
          resolve();
        }}
      >
        {content}
      </Sheet>
    ),
  });

/** Lists why an item has failed; ends when the user has closed the list. */
export const showDisqualificationReasonPopup = ({ reasons }: { reasons: string[] }) =>
  openSheet(
    '不合格原因',
    reasons.map((reason, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two reasons may be the same.
      <Text key={index} className="py-2 text-base text-foreground">
        {reason}
      </Text>
    )),
  );

export interface Reasoned {
  itemReason?: string[];
  itemOtherReason?: string | null;
}

/**
 * The free text comes last, and null or empty text is left out: ['A', 'B'] with 'C' gives ['A',
 * 'B', 'C'], and no reasons at all give an empty list. Duplicates stay, so a reason cannot serve
 * as a key.
 */
export const reasonsIn = ({ itemReason, itemOtherReason }: Reasoned) => [
  ...(itemReason ?? []),
  ...(itemOtherReason ? [itemOtherReason] : []),
];

/**
 * Reasons A and B become 'A；B'. Without reasons the line is an empty string, which BelowStandard
 * takes as nothing to draw.
 */
const reasonLine = (row: BelowStandardItem) => reasonsIn(row).join('；');

/** Whatever an audit has attached is a video, unless it says that it is a picture. */
const asMedia = (file: UploadedFile) =>
  file.contentType?.startsWith('image') ? file : { ...file, contentType: 'video' };

const BelowStandard = ({ id, taskItemId }: { id: ServiceId; taskItemId: ServiceId }) => {
  // With both times at zero the findings are stale at once and not kept after the sheet is gone,
  // so opening it again asks the service anew.
  const { data, error, isFetching, refetch } = useGetBelowStandard({
    params: { id, taskItemId },
    staleTime: 0,
    gcTime: 0,
  });
  // Comes before the error, so that a press to retry shows the loading state instead of the old
  // failure.
  if (isFetching) return <Loading className="h-40 justify-center" />;
  if (error) {
    return (
      <Pressable role="button" className="active:opacity-60" onPress={() => refetch()}>
        <Empty text="加载失败，点击重试" />
      </Pressable>
    );
  }
  // A missing result and an empty list look the same to the user.
  if (!data?.length) return <Empty text="暂无数据" />;
  return data.map((row) => (
    <View key={row.id} className="gap-2 rounded-md bg-page px-3 py-2">
      {reasonLine(row) ? <Text className="text-sm text-slate">#{reasonLine(row)}</Text> : null}
      {row.itemRemark ? <Text className="text-sm text-caption">{row.itemRemark}</Text> : null}
      <MediaTiles files={row.itemImages?.map(asMedia)} />
    </View>
  ));
};

/** Lists what an audit has found at an item of the coaching that follows it. */
export const showBelowStandard = ({ taskId, taskItemId }: Record<'taskId' | 'taskItemId', ServiceId>) =>
  openSheet('稽核报告不合格原因', <BelowStandard id={taskId} taskItemId={taskItemId} />);
