/*
 * Shows the promotion plan of a task in a sheet and saves the cost that the shop confirms. The
 * typed text is the only state; the cost, the expected income and the warnings are derived from it
 * on each render. The warnings only inform, while `confirm` checks the cost again before it saves.
 * Help texts open in a sheet of their own.
 */
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { type TaskInvestRate, useUpdateTaskInvestRate } from '@/task/taskApi/taskCenterApi';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { halfWidth } from '@/ui/halfWidth';
import { SheetButtons } from './SheetButtons';
import { openSheet, type RoutineSheetProps } from './sheet';
import { followFailure } from './useTaskNormal';

interface TaskInvestConfirmProps extends RoutineSheetProps {
  /** The plan, its `actualCost` in whole yuan. */
  investRate: TaskInvestRate;
}

/** The least that a shop may spend in a month: 30 yuan a day. */
export const getMonthCost = (date?: string) => (date ? 30 * dayjs(date).daysInMonth() || 0 : 0);

const Explanation = ({ text }: { text: string }) => <Text className="p-4 pb-8 leading-6">{text}</Text>;

interface RowProps {
  label: string;
  help?: string;
  /** Drawn in red below the value. */
  warning?: string | false;
  children: ReactNode;
}

/**
 * The hit slop of 14 on each side makes the 15 px icon a target of about 43 px.
 */
const Row = ({ label, help, warning, children }: RowProps) => (
  <View className="border-b border-track py-1">
    <View className="min-h-11 flex-row items-center">
      <Text className="w-1/3 text-sm">{label}</Text>
      <View className="flex-1">{children}</View>
      {help && (
        <Pressable
          role="button"
          aria-label={`${label}说明`}
          hitSlop={14}
          onPress={() => openSheet(label, <Explanation text={help} />)}
        >
          <AppIcon name="help" className="size-[15px] fill-placeholder" />
        </Pressable>
      )}
    </View>
    {warning && (
      <Text className="pb-2 text-xs" style={{ color: '#FF0000' }}>
        {warning}
      </Text>
    )}
  </View>
);

const Value = ({ className, children }: { className?: string; children?: ReactNode }) => (
  <Text numberOfLines={1} className={className}>
    {children}
  </Text>
);

/** Confirms how much the shop spends on next month's promotion. */
export function TaskInvestConfirm({
  task,
  investRate,
  onConfirm,
  onCancel,
  ...events
}: TaskInvestConfirmProps) {
  // A missing balance counts as 0 for the warning, but its row prints the raw value and stays
  // blank.
  const { estimatedCost, roi, accountBalance = 0 } = investRate;
  const planned = investRate.actualCost ?? 0;
  const [text, setText] = useState(String(planned));
  const { mutateAsync: save } = useUpdateTaskInvestRate();
  // Taken from the month of the task's deadline: 31 days give 930, and a missing or unreadable
  // date gives 0.
  const minimum = getMonthCost(task.taskDeadline);
  const cost = Number(text);
  // The fraction is cut off, and an empty, zero or unreadable input falls back to the planned
  // cost. With a roi of 2.5, typing 1200.7 shows 3000.00.
  const income = (roi ?? 0) * (Math.trunc(cost) || planned);

  // Plain digits lose their leading zeros, so 007 becomes 7 and a cleared field becomes 0. Other
  // input is kept as typed and left for `confirm` to refuse.
  const edit = (next: string) => {
    const typed = halfWidth(next).trim();
    // Without its sign, a fraction that is being typed would become ten times as much.
    setText(/^\d*$/.test(typed) ? String(Number(typed)) : typed);
  };

  const confirm = async () => {
    // `!cost` catches 0 and NaN, even where the minimum is 0. The pattern refuses fractions such
    // as 1200.5, and numbers so large that they print with an exponent. Returning without
    // onConfirm leaves the input for correction.
    if (!cost || cost < minimum || !/^\d+$/.test(String(cost))) {
      const title = '请填写整数实际推广费用,且不能小于当月实际推广费用';
      showToast({ title, icon: 'none', position: 'top' });
      return;
    }
    // SheetButtons waits for this promise, so neither button can be pressed again while the cost
    // is being saved.
    await save({ id: task.taskUserId, actualCost: cost }).catch(followFailure(events));
    showToast({ title: '投流更新更新成功', icon: 'none', position: 'top' });
    events.onUpdate?.();
    onConfirm?.();
  };

  return (
    <View className="px-4 pb-4">
      <Row label="预估推广费用">
        <Value>{estimatedCost}</Value>
      </Row>
      <Row
        label="实际推广费用"
        help="实际推广费用需大于投流月份天数*30元，即日投流预算不得低于 30 元"
        warning={minimum > cost && `月推广费用不得低于${minimum}元`}
      >
        <TextInput
          aria-label="实际推广费用"
          className="h-11 text-base text-foreground"
          keyboardType="numeric"
          maxLength={40}
          placeholder="请输入"
          value={text}
          onChangeText={edit}
        />
      </Row>
      <Row label="预估投产比" help="预估投产比为上月日均投产比，上月无数据时取同城平均值">
        <Value>{roi}</Value>
      </Row>
      <Row label="预估推广收入" help="预估推广收入=实际推广费用*预估投产比">
        <Value className="text-placeholder">{income.toFixed(2)}</Value>
      </Row>
      <Row
        label="账户余额"
        warning={cost > accountBalance && '请在截止时间之前完成充值，截止时间余额不足则无法进行本月投流业务'}
      >
        <Value>{investRate.accountBalance}</Value>
      </Row>
      <Text className="pt-4 text-sm text-muted-foreground">
        确认后，次月品牌将会为您进行门店的自动商业投流
      </Text>
      <SheetButtons confirmText="确认" confirm={confirm} onCancel={onCancel} />
    </View>
  );
}
