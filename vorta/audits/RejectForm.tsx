/*
 * Draws the form for rejecting something: a reason to pick, a remark and whatever fields the
 * caller adds. It owns no form state; the values, the reasons and the submitting come from the
 * hook result in `form`. Confirming calls its `submit`, and cancelling leaves the screen without
 * calling it.
 */
import type { ReactNode } from 'react';
import { Controller } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { BarButton, ButtonBar } from '../components/ButtonBar';
import { PickerField } from '../forms/PickerField';
import type { useEstimateReject } from './useReject';

interface RejectFormProps {
  /**
   * Made by the caller, so that fields passed as `children` can be bound to the same `control`.
   */
  form: ReturnType<typeof useEstimateReject>;
  /** What the user is told without a reason. */
  missingReason: string;
  needsRemark?: boolean;
  /** More fields, below the remark. */
  children?: ReactNode;
}

/**
 * `needsRemark` drives both the mark beside the label and the rule on the field, so the two cannot
 * disagree.
 */
export function RejectForm({ form, missingReason, needsRemark = false, children }: RejectFormProps) {
  const { control, reasons, isBusy, submit } = form;
  const { leave } = useOwnStack();
  // Only the first load hides the form: what was filled in stays when something is loaded again.
  if (form.loading) return <Loading className="flex-1 justify-center" />;
  // The remark's rule is either false, which turns it off, or a text, which both requires the
  // field and serves as its message. The value falls back to an empty text, so the input is
  // controlled before anything is typed. Without the mark, the label gets a left padding in its
  // place.
  return (
    <View className="flex-1 bg-panel">
      <ScrollView
        contentContainerClassName="p-4"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View className="gap-3 rounded-lg bg-white p-4">
          <PickerField
            control={control}
            name="reasonId"
            title="驳回原因"
            required={missingReason}
            choices={reasons}
          />
          <Separator />
          <View className={cn('flex-row items-center gap-1', !needsRemark && 'pl-3')}>
            {needsRemark && <Icon name="vorta-require" />}
            <Text className="text-sm">备注</Text>
          </View>
          <Controller
            control={control}
            name="remark"
            rules={{ required: needsRemark && '请补充填写备注' }}
            render={({ field: { value = '', onChange } }) => (
              <Textarea placeholder="请输入备注" maxLength={200} value={value} onChangeText={onChange} />
            )}
          />
          {children}
        </View>
      </ScrollView>
      <ButtonBar>
        <BarButton variant="outline" title="取消" onPress={() => leave()} />
        <BarButton title="确认" disabled={isBusy} onPress={submit} />
      </ButtonBar>
    </View>
  );
}
