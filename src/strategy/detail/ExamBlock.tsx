/*
 * Draws a checkbox and a remark field over the state that useExam holds, and passes each edit
 * straight back to it. While exam.failure is set, a reload prompt replaces both fields, so nothing
 * can be entered on top of a failed load.
 */
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Text } from '@/ui/components/text/Text';
import { SumUp } from '../summary/SumUp';
import type { useExam } from './useExam';

interface ExamBlockProps {
  exam: ReturnType<typeof useExam>;
  disabled: boolean;
}

/** Asks the coach whether the shop's staff have passed their exam. */
export const ExamBlock = ({ exam, disabled }: ExamBlockProps) => {
  // Until the exam is known both fields stay locked, even where the screen allows editing, so that
  // no touch can change a value that has not arrived yet.
  const isLocked = disabled || !exam.isKnown;
  return (
    <View className="mt-2 bg-white">
      <Text className="px-3 pt-3 text-base font-medium text-foreground">考试情况确认</Text>
      {exam.failure ? (
        <View className="py-3">
          <LoadFailure reason={exam.failure} onReload={exam.reload} />
        </View>
      ) : (
        <>
          <View className="gap-2 px-3 pt-2">
            <Text className="text-sm text-body">请确认门店是否都已完成并通过考试？</Text>
            <Checkbox
              label="已确认"
              className="min-h-11 self-start"
              value={exam.confirm}
              disabled={isLocked}
              onChange={exam.toggle}
            />
          </View>
          <SumUp
            label="备注说明"
            maxLength={300}
            disabled={isLocked}
            value={exam.remark}
            onChangeText={exam.setRemark}
            onBlur={exam.leaveRemark}
          />
        </>
      )}
    </View>
  );
};
