/*
 * Draws timelines in two styles, with plain events and with custom dots. The event helper builds
 * the text part of an item and dot builds an icon, whose name is looked up by the current app.
 */
import { ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TimeLine } from '@/ui/components/timeLine/TimeLine';
import { VortaTimeLine } from '@/ui/components/timeLine/VortaTimeLine';
import { kitApp } from '@/ui/kitApp';
import type { Demo } from '..';

/**
 * Returns a fragment, so title and time become direct children of whatever the timeline wraps
 * around an item.
 */
const event = (title: string, time: string) => (
  <>
    <Text size="sm">{title}</Text>
    <Text size="xs" className="text-muted-foreground">
      {time}
    </Text>
  </>
);

/**
 * Order counts: the passed icon comes first and the refused one second. The const assertion keeps
 * each pair a fixed tuple, and there must be a pair for each value kitApp can return.
 */
const marks = { main: ['complete', 'dqp-error'], vorta: ['vorta-success-icon', 'vorta-fail-icon'] } as const;

/**
 * For the other app the condition is false, which cn leaves out, so the icon keeps its own fill.
 */
const dot = (name: string) => (
  <Icon name={name} className={cn('size-4', kitApp() === 'vorta' && 'fill-white')} />
);

export const demo: Demo = {
  title: '时间线 TimeLine',
  draw: () => {
    // Looked up during drawing and not at import, so the icons follow the app that is current at
    // that time.
    const [passed, refused] = marks[kitApp()];
    return (
      <ScrollView contentContainerClassName="gap-6 p-4">
        <TimeLine
          items={[
            { children: event('王小明 提交申请', '11-05 14:20') },
            { children: event('李雷 审批通过，备注：请在周五之前完成现场复核并上传照片', '11-05 12:08') },
            { children: event('韩梅梅 创建任务', '11-05 12:00') },
          ]}
        />
        <Text size="sm">维修应用</Text>
        <VortaTimeLine
          items={[
            {
              dot: <View className="mt-1 size-3 rounded-full bg-primary" />,
              children: event('工程师已上门', '11-05 14:20'),
            },
            {
              children: event('服务商已接单，预计两小时内上门，请保持电话畅通并安排人员接待', '11-05 12:08'),
            },
            { children: event('服务单已提交', '11-05 12:00') },
          ]}
        />
        <VortaTimeLine
          items={[
            {
              dot: dot(passed),
              children: event('店长 审批通过', '11-05 12:08'),
            },
            { dot: dot(refused), children: event('督导 驳回', '11-05 13:00') },
          ]}
        />
        <VortaTimeLine items={[{ children: event('只有一条', '11-05 12:00') }]} />
      </ScrollView>
    );
  },
};
