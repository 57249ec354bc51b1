import type { ReactNode } from 'react';
import { type Control, Controller, useForm } from 'react-hook-form';
import { Keyboard, ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Picker } from '@/ui/components/picker/Picker';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { Toast } from '@/ui/components/toast/Toast';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../components/ButtonBar';
import { FormSelectRow } from '../components/FormSelectRow';
import { whileBusy } from '../components/whileBusy';
import { useOwnStack } from '../navigation/useOwnStack';
import type { Id, RepairFile } from '../orders/types';
import { submitForm } from '../repair/useRepairFormHandlers';
import type { useReasonReason } from './auditApi';

interface RejectValues {
  reasonId?: Id;
  remark?: string;
  files?: RepairFile[];
}

interface RejectFormProps {
  reasons: ReturnType<typeof useReasonReason>['data'];
  /** What the user is told without a reason. */
  missingReason: string;
  /** The reason that has to be put into words. */
  otherReason?: string;
  /** Whether the form can be sent now. */
  isReady?: () => boolean;
  /** Sends the rejection; `reason` is the chosen one's text. */
  send: (values: RejectValues, reason?: string) => Promise<unknown>;
  /** Leads on once it is taken. */
  onDone: () => void;
  /** More fields, below the remark. */
  renderMore?: (control: Control<RejectValues>) => ReactNode;
}

/** Asks why something is rejected, and sends that. */
export function RejectForm(props: RejectFormProps) {
  const { reasons, missingReason, otherReason, isReady, send, onDone, renderMore } = props;
  const { leave } = useOwnStack();
  const form = useForm<RejectValues>();
  const { control, watch } = form;
  const { isBusy, run } = useRunOnce();
  const reasonId = watch('reasonId');
  const reason = reasons.find(({ value }) => value === reasonId)?.label;
  const needsRemark = otherReason !== undefined && reason === otherReason;

  const submit = useDebounce(
    (values: RejectValues) =>
      run(async () => {
        Keyboard.dismiss();
        await whileBusy('', async () => {
          await send(values, reason);
          Toast.success('驳回成功');
          onDone();
        });
      }),
    200,
    { maxWait: 99999 },
  );

  return (
    <View className="flex-1 bg-panel">
      <ScrollView
        contentContainerClassName="p-4"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View className="gap-3 rounded-lg bg-white p-4">
          <Controller
            control={control}
            name="reasonId"
            rules={{ required: missingReason }}
            render={({ field: { onChange } }) => (
              <FormSelectRow
                required
                title="驳回原因"
                desc={reason}
                onPress={() => {
                  Picker({
                    title: '驳回原因',
                    columns: reasons,
                    onConfirm: ([chosen]) => onChange(chosen),
                  }).catch(() => {});
                }}
              />
            )}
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
          {renderMore?.(control)}
        </View>
      </ScrollView>
      <ButtonBar>
        <BarButton variant="outline" title="取消" onPress={() => leave()} />
        <BarButton title="确认" disabled={isBusy} onPress={() => submitForm({ ...form, isReady }, submit)} />
      </ButtonBar>
    </View>
  );
}
