import { useForm } from 'react-hook-form';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Phone } from '@/ui/icons/icons';
import { FormInput } from '../FormInput';
import { useSendCode } from '../userApi';
import { phonePattern } from './rules';
import { StepTitle } from './StepTitle';

export function EnterPhone({ onSent }: { onSent: (phone: string) => void }) {
  const { control, handleSubmit, watch, formState } = useForm({ defaultValues: { phone: '' } });
  const { mutateAsync: sendCode } = useSendCode();
  const { isBusy, run } = useRunOnce();

  const next = handleSubmit(async ({ phone }) => {
    await sendCode({ mobile: phone });
    onSent(phone);
  });
  return (
    <>
      <StepTitle title="忘记密码">
        <Text className="text-sm text-muted-foreground">填写手机号找回密码</Text>
      </StepTitle>
      <FormInput
        control={control}
        name="phone"
        rules={{ required: true, pattern: { value: phonePattern, message: '请输入正确的手机号' } }}
        icon={<Phone />}
        placeholder="请输入手机号"
        keyboardType="phone-pad"
      />
      <SubmitButton
        title="下一步"
        className="mt-10"
        isBusy={isBusy}
        disabled={!watch('phone') || !!formState.errors.phone}
        onPress={() => run(next)}
      />
    </>
  );
}
