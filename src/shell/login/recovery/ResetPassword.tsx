import { useNavigation } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Password } from '@/ui/icons/icons';
import { FormInput } from '../FormInput';
import { useResetPassword } from '../userApi';
import { passwordPattern } from './rules';
import { StepTitle } from './StepTitle';

const hints = [
  '1.密码不少于6个字符; ',
  '2.密码设置不要使用以下这些:名字、生日、电话号码等;',
  '3.同时包含3类型的字符,比如大写字母、小写字母、数字、标点符号。',
];

export function ResetPassword({ phone, code }: { phone: string; code: string }) {
  const { goBack, isFocused } = useNavigation();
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
    if (isFocused()) goBack();
  });
  return (
    <>
      <StepTitle title="输入新密码">
        {hints.map((hint) => (
          <Text key={hint} className="text-xs text-muted-foreground">
            {hint}
          </Text>
        ))}
      </StepTitle>
      <View className="gap-3">
        <FormInput
          control={control}
          name="password"
          rules={{
            required: true,
            pattern: { value: passwordPattern, message: '密码是由大小写和数字组成的6-16位字符' },
            deps: 'confirmation',
          }}
          icon={<Password />}
          placeholder="请输入新密码"
          secureTextEntry
        />
        <FormInput
          control={control}
          name="confirmation"
          rules={{
            required: true,
            validate: (value) => value === getValues('password') || '两次密码输入不一致',
          }}
          icon={<Password />}
          placeholder="请再次输入新密码"
          secureTextEntry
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
