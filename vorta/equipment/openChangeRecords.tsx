/*
 * Opens a sheet with the changes made to an asset: who made each, when, what, why and with which
 * files. `openChangeRecords` passes the records to the shared history sheet, which calls back to
 * draw each one.
 */
import { View } from 'react-native';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { FileRow } from '../components/FileRow';
import { openHistory } from '../components/openHistory';
import type { MaterialChangeRecord } from './types';

/**
 * `||` and not `??`, so that an empty text shows the dashes as well as a missing one.
 */
const Fact = ({ label, text }: { label: string; text?: string }) => (
  <View>
    <Text className="text-xs text-muted-foreground">{label}</Text>
    <Text className="text-sm">{text || '--'}</Text>
  </View>
);

/**
 * Null files and an empty list are treated alike: the label stays, with dashes in place of the row
 * of files.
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
        <FileRow files={record.files} />
      </View>
    ) : (
      <Fact label="附件：" />
    )}
    <Separator />
  </View>
);

/**
 * The records are not sorted here. The sheet marks the first as the current one, so the caller
 * must pass the newest first.
 */
export const openChangeRecords = ({ list }: { list?: readonly MaterialChangeRecord[] | null }) =>
  openHistory({
    title: '修改记录',
    share: 0.6,
    list: list ?? [],
    draw: (record) => <Change record={record} />,
    empty: <VortaEmpty emptyTitle="暂无记录" />,
  });
