import { stepError } from '@/http/stepError';
import { watchLogin } from '../loginEnd';
import { resetLogin } from '../resetLogin';
import { useSwitchRole } from '../roles/useSwitchRole';
import { useAuth } from '../stores/useAuth';
import { untilDone } from '../untilDone';
import { type LoginReply, useLoginByAccount, usePhoneLogin, useQueryAppUserInfo } from './userApi';

export interface LoginForm {
  account: string;
  password?: string;
  code: string;
}

/** The two logins, each from the service's token to the roles and rights of the user. */
export function useLogin() {
  const { mutateAsync: loginByAccount } = useLoginByAccount();
  const { mutateAsync: loginByPhone } = usePhoneLogin();
  const { mutateAsync: queryUser } = useQueryAppUserInfo();
  const { switchRole } = useSwitchRole();

  const getUserInfo = async () => {
    const isOver = watchLogin();
    try {
      const user = await queryUser();
      if (user) useAuth.getState().setUser(user);
      // The login screen has gone by now, with all that was typed there.
      await untilDone(() => switchRole(), '用户信息没有加载，是否重试？');
    } catch (cause) {
      // With a user stored only the loader is shown: the way back to the login screen is a sign-out.
      if (useAuth.getState().user && !isOver()) resetLogin();
      throw stepError('获取用户信息失败：', cause);
    }
  };

  const enter = async (reply: LoginReply | undefined) => {
    if (!reply?.token) return;
    useAuth.getState().setLogined('loading');
    useAuth.getState().setToken(reply.token);
    await getUserInfo();
  };

  return {
    passwordLogin: async ({ account, password = '', code }: LoginForm, checkCodeKey?: string) => {
      const username = account.replace(/\s/g, '');
      const reply = await loginByAccount({
        username,
        password,
        loginManner: 1,
        checkCode: code,
        checkCodeKey,
      }).catch((cause) => {
        throw stepError('账号登录失败：', cause);
      });
      await enter(reply);
    },
    phoneLoginAccount: async ({ account, code }: LoginForm) => {
      const mobile = account.replace(/\s/g, '');
      const login = { mobile, securityCode: code, loginType: 'SMS_LOGIN', loginManner: 1 };
      const reply = await loginByPhone(login).catch((cause) => {
        throw stepError('手机号登录失败：', cause);
      });
      await enter(reply);
    },
  };
}
