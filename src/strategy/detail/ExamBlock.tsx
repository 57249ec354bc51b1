import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { SumUp } from '../summary/SumUp';
import type { useExam } from './useExam';

interface ExamBlockProps {
  exam: ReturnType<typeof useExam>;
  disabled: boolean;
}

/** Asks the coach whether the shop's staff have passed their exam. */
export const ExamBlock = ({ exam, disabled }: ExamBlockProps) => (
  <View className="mt-2 bg-white">
    <View className="gap-2 px-3 pt-3">
      <Text className="text-base font-medium text-foreground">考试情况确认</Text>
      <Text className="text-sm text-body">请确认门店是否都已完成并通过考试？</Text>
      <Pressable
        role="checkbox"
        aria-checked={exam.confirm}
        disabled={disabled}
        className="min-h-11 flex-row items-center gap-2"
        onPress={exam.toggle}
      >
        <View
          className={cn(
            'size-4 rounded-full border',
            exam.confirm ? 'border-primary bg-primary' : 'border-disabled',
          )}
        />
        <Text className="text-sm text-foreground">已确认</Text>
      </Pressable>
    </View>
    <SumUp
      label="备注说明"
      maxLength={300}
      disabled={disabled}
      value={exam.remark}
      onChangeText={exam.setRemark}
      onBlur={exam.leaveRemark}
    />
  </View>
);
