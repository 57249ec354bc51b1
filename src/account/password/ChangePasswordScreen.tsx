import { useRef, useState } from 'react';
import { type Control, type UseControllerProps, useForm } from 'react-hook-form';
import { Pressable, View } from 'react-native';
import { FormInput } from '@/shell/login/FormInput';
import { LoginBackground } from '@/shell/login/LoginBackground';
import { passwordPattern } from '@/shell/login/recovery/rules';
import { StepTitle } from '@/shell/login/recovery/StepTitle';
import { useChangePassword } from '@/shell/login/userApi';
import { sha256 } from '@/shell/sha256';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Password } from '@/ui/icons/icons';
import { useLogout } from '../useLogout';

const hints = [
  '1.密码不少于6个字符;',
  '2.密码设置不要使用以下这些:名字、生日、电话号码等;',
  '3.同时包含3类型的字符,比如大写字母、小写字母、数字、标点符号。',
];

const empty = { oldPassword: '', newPassword: '', confirmPassword: '' };

interface PasswordFieldProps {
  control: Control<typeof empty>;
  name: keyof typeof empty;
  placeholder: string;
  rules: UseControllerProps<typeof empty>['rules'];
}

function PasswordField(props: PasswordFieldProps) {
  const [isVisible, setVisible] = useState(false);
  return (
    <FormInput
      {...props}
      icon={<Password />}
      maxLength={16}
      secureTextEntry={!isVisible}
      autoCapitalize="none"
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${isVisible ? '隐藏' : '显示'}密码`}
        className="h-full justify-center px-2 active:opacity-60"
        onPress={() => setVisible(!isVisible)}
      >
        <Text className="text-sm text-muted-foreground">{isVisible ? '隐藏' : '显示'}</Text>
      </Pressable>
    </FormInput>
  );
}

/** Gives the login a new password, with which the user then logs in again. */
export function ChangePasswordScreen() {
  const { control, handleSubmit, getValues } = useForm({ defaultValues: empty });
  const { mutateAsync: changePassword } = useChangePassword();
  const logout = useLogout();
  const { isBusy, run } = useRunOnce();

  /** In force already when only the logout has failed: the old one would be refused now. */
  const changedTo = useRef<string>(undefined);
  const change = handleSubmit(async ({ oldPassword, newPassword }) => {
    if (changedTo.current !== newPassword) {
      await changePassword({ oldPassword: sha256(oldPassword), newPassword: sha256(newPassword) }).catch(
        (cause) => {
          throw new Error('修改密码失败', { cause });
        },
      );
      changedTo.current = newPassword;
      showToast({ title: '修改密码成功' });
    }
    await logout();
    showToast({ title: '退出登录', icon: 'none', duration: 2000, mask: true });
  });
  return (
    <LoginBackground>
      <StepTitle title="修改密码">
        {hints.map((hint) => (
          <Text key={hint} className="text-xs text-muted-foreground">
            {hint}
          </Text>
        ))}
      </StepTitle>
      <View className="gap-3">
        <PasswordField
          control={control}
          name="oldPassword"
          placeholder="请输入原密码"
          rules={{ required: '原密码不能为空' }}
        />
        <PasswordField
          control={control}
          name="newPassword"
          placeholder="请输入新密码"
          rules={{
            required: true,
            pattern: {
              value: passwordPattern,
              message: '密码应为6~16位,且必须包含字母、数字和特殊字符',
            },
          }}
        />
        <PasswordField
          control={control}
          name="confirmPassword"
          placeholder="再次输入新密码"
          rules={{
            required: '密码不能为空',
            validate: (text) => text === getValues('newPassword') || '两次输入的密码不一致',
          }}
        />
      </View>
      <SubmitButton title="确认" className="mt-10" isBusy={isBusy} onPress={() => run(change)} />
    </LoginBackground>
  );
}
