import { delay } from 'es-toolkit';
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { LoginBackground } from '@/shell/login/LoginBackground';
import { PasswordField } from '@/shell/login/PasswordField';
import { PasswordTitle } from '@/shell/login/recovery/PasswordTitle';
import { passwordPattern } from '@/shell/login/recovery/rules';
import { useChangePassword } from '@/shell/login/userApi';
import { sha256 } from '@/shell/sha256';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useLogout } from '../useLogout';

/** Ends when it can have been read: the next message takes its place. */
const tellChanged = () => {
  showToast({ title: '修改密码成功' });
  return delay(1500);
};

const empty = { oldPassword: '', newPassword: '', confirmPassword: '' };

/** Gives the login a new password, with which the user then logs in again. */
export function ChangePasswordScreen() {
  const { control, handleSubmit, getValues } = useForm({ defaultValues: empty });
  const { mutateAsync: changePassword } = useChangePassword();
  const logout = useLogout();
  const { isBusy, run } = useRunOnce();

  /** In force already when only the logout has failed: the old one would be refused now. */
  const changedTo = useRef<string>(undefined);
  const change = handleSubmit(async ({ oldPassword, newPassword }) => {
    let told: Promise<void> | undefined;
    if (changedTo.current !== newPassword) {
      const digests = { oldPassword: sha256(oldPassword), newPassword: sha256(newPassword) };
      await changePassword(digests).catch((cause) => {
        throw new Error('修改密码失败', { cause });
      });
      changedTo.current = newPassword;
      told = tellChanged();
    }
    await logout().catch((error) => {
      // Once the reason has been read, which stands for a second.
      void delay(1000).then(tellChanged);
      throw error;
    });
    await told;
    showToast({ title: '退出登录', icon: 'none', duration: 2000, mask: true });
  });
  const field = { control, maxLength: 16, isRevealable: true };
  return (
    <LoginBackground>
      <PasswordTitle title="修改密码" />
      <View className="gap-3">
        <PasswordField
          {...field}
          name="oldPassword"
          placeholder="请输入原密码"
          rules={{ required: '原密码不能为空' }}
        />
        <PasswordField
          {...field}
          name="newPassword"
          placeholder="请输入新密码"
          rules={{
            required: true,
            pattern: {
              value: passwordPattern,
              message: '密码应为6~16位,且必须包含字母、数字和特殊字符',
            },
            deps: 'confirmPassword',
          }}
        />
        <PasswordField
          {...field}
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
