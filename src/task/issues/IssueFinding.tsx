import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { UploadedFile } from '@/shell/media/types';
import { Text } from '@/ui/components/text/Text';
import { MediaTiles } from '../worksheet/MediaTiles';

interface IssueFindingProps {
  issue: {
    nonconformityReasons?: readonly string[];
    otherReason?: string;
    itemRemark?: string;
  };
  files?: Partial<UploadedFile>[];
  /** Something was found besides that the card does not show. */
  hasMore?: boolean;
  /** Stands below it in the same box. */
  children?: ReactNode;
}

/** What was wrong with the item: reasons, remark, photos and videos; nothing without any. */
export function IssueFinding({ issue, files, hasMore = false, children }: IssueFindingProps) {
  const { nonconformityReasons, otherReason, itemRemark } = issue;
  const reasons = [...(nonconformityReasons ?? []), ...(otherReason ? [otherReason] : [])];
  if (!reasons.length && !itemRemark && !files?.length && !hasMore && !children) return null;
  return (
    <View className="gap-2 rounded-md bg-panel p-2">
      {reasons.length > 0 && (
        <Text className="text-sm text-caption">{reasons.map((reason) => `#${reason}`).join(' ')}</Text>
      )}
      {!!itemRemark && <Text className="text-sm text-caption">{itemRemark}</Text>}
      <MediaTiles files={files} />
      {children}
    </View>
  );
}
