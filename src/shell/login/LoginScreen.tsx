/*
 * Shows one form with two ways to log in, switched by isPhoneMode: both share the account and code
 * fields, and only the picture mode has a password. The button runs the field rules first, then
 * onLogin checks the tick and calls the login that fits the mode. A picture code is valid only
 * together with the checkCodeKey of its picture, so much of the code here keeps the typed code and
 * the picture in step. SMS codes are requested apart from the form's submission.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Image, Keyboard, Pressable, View } from 'react-native';
import logo from '@/assets/images/logo.png';
import { stepError } from '@/http/stepError';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { Toast } from '@/ui/components/toast/Toast';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Account, Code, Password } from '@/ui/icons/icons';
import { Agreement } from './Agreement';
import { FormInput } from './FormInput';
import { LoginBackground } from './LoginBackground';
import type { AuthParams } from './routes';
import { useCountdown } from './useCountdown';
import { type LoginForm, useLogin } from './useLogin';
import { useCaptcha, useSendSms } from './userApi';

const notice = (message: string) => Toast({ message, position: 'bottom', duration: 2000 });

/** Logs in by account, password and picture code, or by phone and SMS code. */
export function LoginScreen() {
  const { navigate } = useNavigation<NativeStackNavigationProp<AuthParams>>();
  // Belongs to the screen and not to a mode, so switching between the two keeps the tick.
  const [accepted, setAccepted] = useState(false);
  const [isPhoneMode, setPhoneMode] = useState(false);
  // The empty texts are also what resetField returns to.
  const { control, handleSubmit, getValues, resetField, setFocus, setValue } = useForm<LoginForm>({
    defaultValues: { account: '', password: '', code: '' },
  });
  const { countdown, isCountdownActive, start } = useCountdown(60);
  // Only a press or a failed login brings a new picture: it takes the code with it that was typed for the last one.
  const {
    data: captcha,
    isFetching,
    isError: hasFailed,
    refetch: refetchCaptcha,
  } = useCaptcha({
    queryKey: ['captcha'],
    gcTime: 0,
    // Coming back online loads a picture only if the last attempt failed. One that is already
    // shown stays, and so does the code being typed for it.
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field empties with each picture.
  useEffect(() => {
    // The mode check protects an SMS code: a failed phone login fetches a new picture as well, and
    // without the check its arrival would empty the field.
    if (!isPhoneMode) setValue('code', '');
  }, [captcha, isPhoneMode, setValue]);
  const { mutateAsync: sendSms } = useSendSms();
  const { passwordLogin, phoneLoginAccount } = useLogin();
  const { isBusy, run } = useRunOnce();
  // Sending an SMS has its own runner, so the login button's isBusy follows logins alone.
  const { run: runSms } = useRunOnce();

  // Reached only when the field rules pass, so an empty field is reported before a missing tick.
  const onLogin = async (form: LoginForm) => {
    Keyboard.dismiss();
    if (!accepted) {
      notice('请先同意隐私协议');
      return;
    }
    // The picture's key goes along with the password login; it is undefined while no picture has
    // loaded.
    try {
      await withLoading('登录中', () =>
        isPhoneMode ? phoneLoginAccount(form) : passwordLogin(form, captcha?.checkCodeKey),
      );
    } catch (cause) {
      // Not awaited, so the error is passed on without waiting for the new picture.
      refetchCaptcha();
      throw stepError('登录失败：', cause);
    }
  };

  // Reads the account straight from the form instead of submitting it, because the rules would
  // demand the very code that is being requested. Whether the text is a phone number is not
  // checked here.
  const sendCaptcha = async () => {
    Keyboard.dismiss();
    const mobile = getValues('account');
    if (isCountdownActive) return;
    if (!mobile) {
      notice('手机号不能为空');
      return;
    }
    // Starts ahead of the request, so the wait counts from the press and not from the answer.
    start();
    await sendSms({ mobile }).catch((cause) => {
      throw stepError('获取验证码失败：', cause);
    });
  };

  // Only the code is reset, along with its error message, since a picture code means nothing as an
  // SMS code. The account stays for the other mode.
  const switchMode = () => {
    setPhoneMode(!isPhoneMode);
    resetField('code');
  };

  // Limits the input and also decides when the keyboard closes: at the sixth character of an SMS
  // code, at the fourth of a picture code.
  const codeLength = isPhoneMode ? 6 : 4;
  return (
    <LoginBackground
      header={
        <View className="mb-20 items-start px-8">
          <Image source={logo} style={{ width: 56, height: 56 }} />
        </View>
      }
    >
      <View className="gap-3">
        <FormInput
          control={control}
          name="account"
          rules={{ required: '账号不能为空' }}
          icon={<Account />}
          keyboardType="numeric"
          autoComplete="username"
        />
        {!isPhoneMode && (
          <FormInput
            control={control}
            name="password"
            rules={{ required: '密码不能为空' }}
            icon={<Password />}
            placeholder="请输入密码"
            secureTextEntry
            autoComplete="current-password"
            maxLength={16}
            submitBehavior="submit"
            onSubmitEditing={() => setFocus('code')}
          >
            <TextLink title="忘记密码" onPress={() => navigate('ForgetPassword')} />
          </FormInput>
        )}
        <FormInput
          control={control}
          name="code"
          rules={{ required: '验证码不能为空' }}
          icon={<Code />}
          placeholder={isPhoneMode ? '请输入短信验证码' : '请输入图形验证码'}
          autoComplete={isPhoneMode ? 'one-time-code' : 'off'}
          maxLength={codeLength}
          onTyped={(text) => {
            // A full code only closes the keyboard; logging in still takes a press on the button.
            if (text.length >= codeLength) Keyboard.dismiss();
          }}
        >
          {isPhoneMode && (
            <TextLink
              title={isCountdownActive ? `${countdown}秒后重发` : '获取验证码'}
              onPress={() => runSms(sendCaptcha)}
            />
          )}
          {!isPhoneMode && captcha?.url && !hasFailed && (
            <Pressable aria-label="换一张图形验证码" onPress={() => refetchCaptcha()}>
              <Image source={{ uri: captcha.url }} style={{ width: 92, height: 36 }} resizeMode="contain" />
            </Pressable>
          )}
          {!isPhoneMode && (!captcha || hasFailed) && (
            <TextLink title="获取验证码" isBusy={isFetching} onPress={() => refetchCaptcha()} />
          )}
        </FormInput>
      </View>
      <View className="mt-4">
        <Agreement accepted={accepted} onToggle={() => setAccepted(!accepted)} />
      </View>
      <TextLink
        className="mb-3 mt-1 self-start"
        title={isPhoneMode ? '账号密码登录' : '短信验证码登录'}
        onPress={switchMode}
      />
      <SubmitButton title="确认" isBusy={isBusy} onPress={() => run(handleSubmit(onLogin))} />
    </LoginBackground>
  );
}
