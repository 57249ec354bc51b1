import { View } from 'react-native';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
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
      <Checkbox
        label="已确认"
        className="min-h-11 self-start"
        value={exam.confirm}
        disabled={disabled}
        onChange={exam.toggle}
      />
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
