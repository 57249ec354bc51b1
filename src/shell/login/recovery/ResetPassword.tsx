import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showModal } from '@/ui/components/modal/showModal';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { PasswordField } from '../PasswordField';
import { useResetPassword } from '../userApi';
import { PasswordTitle } from './PasswordTitle';
import { passwordPattern } from './rules';

export function ResetPassword({ phone, code }: { phone: string; code: string }) {
  const { leave } = useOwnStack();
  const { control, handleSubmit, watch, getValues, formState } = useForm({
    defaultValues: { password: '', confirmation: '' },
  });
  const { mutateAsync: resetPassword } = useResetPassword();
  const { password, confirmation } = watch();
  const { isBusy, run } = useRunOnce();
  const { errors } = formState;
  const isReady = password && confirmation && !errors.password && !errors.confirmation;

  const confirm = handleSubmit(async (form) => {
    await resetPassword({ code, mobile: phone, password: form.password });
    await showModal({ title: '提示', content: '重置密码成功', showCancel: false });
    leave();
  });
  return (
    <>
      <PasswordTitle title="输入新密码" />
      <View className="gap-3">
        <PasswordField
          control={control}
          name="password"
          rules={{
            required: true,
            pattern: { value: passwordPattern, message: '密码是由大小写和数字组成的6-16位字符' },
            deps: 'confirmation',
          }}
          placeholder="请输入新密码"
        />
        <PasswordField
          control={control}
          name="confirmation"
          rules={{
            required: true,
            validate: (value) => value === getValues('password') || '两次密码输入不一致',
          }}
          placeholder="请再次输入新密码"
        />
      </View>
      <SubmitButton
        title="确认"
        className="mt-10"
        isBusy={isBusy}
        disabled={!isReady}
        onPress={() => run(confirm)}
      />
    </>
  );
}
