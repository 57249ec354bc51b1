import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { VortaTimeLine } from '@/ui/components/timeLine/VortaTimeLine';
import { ActiveDot } from '../components/ActiveDot';
import { FileRow } from '../components/FileRow';
import type { AuditProcessNode } from './types';

interface AuditProcessTimelineProps {
  items?: readonly AuditProcessNode[];
  showFiles?: boolean;
  showRejectReason?: boolean;
}

const operateColors: Record<string, string> = { APPROVE: 'text-primary', REJECT: 'text-danger' };

export const AuditProcessTimeline = ({ items, showFiles, showRejectReason }: AuditProcessTimelineProps) => (
  <View className="rounded-lg bg-white p-3">
    <VortaTimeLine
      items={(items ?? []).map((node) => {
        const { operate = '', operateName, nodeName, userName, createdTime, remark, reason } = node;
        const files = node.auditNodeFiles ?? [];
        return {
          dot: operateColors[operate] && <ActiveDot operate={operate} />,
          children: (
            <View className="gap-1">
              <Text className="text-xs text-muted-foreground">{createdTime}</Text>
              <View className="flex-row justify-between gap-2">
                <Text className="flex-1 text-sm">{`${userName ?? ''} 【${nodeName ?? ''}】`}</Text>
                <Text className={cn('text-sm', operateColors[operate])}>{operateName}</Text>
              </View>
              {showRejectReason && !!reason && <Text className="text-sm">{`驳回原因：${reason}`}</Text>}
              {!!remark && <Text className="text-sm">{`备注：${remark}`}</Text>}
              {showFiles && files.length > 0 && <FileRow files={files} />}
            </View>
          ),
        };
      })}
    />
  </View>
);
