import { useEffect } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { VerificationCode } from '@/ui/components/input/VerificationCode';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useCountdown } from '../useCountdown';
import { useSendCode } from '../userApi';
import { codePattern } from './rules';
import { StepTitle } from './StepTitle';

interface TypeCaptchaProps {
  phone: string;
  onTyped: (code: string) => void;
}

/** The service checks the code only with the new password. */
export function TypeCaptcha({ phone, onTyped }: TypeCaptchaProps) {
  const { control, handleSubmit, watch, formState } = useForm({ defaultValues: { code: '' } });
  const { countdown, isCountdownActive, start } = useCountdown(60);
  const { mutate: sendCode } = useSendCode();
  useEffect(start, [start]);
  const error = formState.errors.code?.message;
  return (
    <>
      <StepTitle title="输入验证码">
        <Text className="text-sm">
          已发送 5 位验证码至 <Text className="text-sm text-muted-foreground">+{phone}</Text>
        </Text>
      </StepTitle>
      <Controller
        control={control}
        name="code"
        rules={{ required: true, pattern: { value: codePattern, message: '请输入正确的验证码' } }}
        render={({ field }) => (
          <VerificationCode codeLength={5} onChangeText={field.onChange} onBlur={field.onBlur} />
        )}
      />
      {error ? <Text className="mt-2 text-sm text-danger">{error}</Text> : null}
      <SubmitButton
        title="完成验证"
        className="mt-10"
        disabled={!watch('code') || !!error}
        onPress={handleSubmit(({ code }) => onTyped(code))}
      />
      <TextLink
        className="mt-3 self-center"
        textClassName={isCountdownActive ? 'text-muted-foreground' : undefined}
        title={isCountdownActive ? `重新获取验证码(${countdown})` : '重新获取验证码'}
        disabled={isCountdownActive}
        onPress={() => {
          start();
          sendCode({ mobile: phone });
        }}
      />
    </>
  );
}
