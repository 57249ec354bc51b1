import { type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { soundText, withTexts } from '@/http/sound';
import { device } from '@/platform/device';
import { phone } from '@/platform/phone';
import { http } from '../http/HTTPClient';
import { sha256 } from '../sha256';
import { soundPrivileges, soundRoles, soundShops, soundUser } from '../stores/soundLogin';
import type { PrivilegeInfo, RoleInfo, ShopInfoItem, UserInfo } from '../stores/types';

export const userApiPaths = {
  loginAccount: '/zk-api/userlogin/teminalLogin',
  getCaptcha: '/zk-api/userlogin/getCheckCode',
  loginPhone: '/zk-api/userlogin/loginByMobile',
  sendSms: '/zk-api/userlogin/sendSms',
  appUserInfo: '/zk-api/user/getUserInfo',
  userInfo: '/zk-api/user/app/info',
  userPrivilege: '/zk-api/user/app/privilege',
  storeList: '/zk-api/user/app/getShopList',
  sendCode: '/zk-api/userlogin/sendResetPwdSms',
  verifyCode: '/zk-api/userlogin/verifyCodeByMobile',
  resetPassword: '/zk-api/userlogin/resetPasswordByMobile',
  changePassword: '/zk-api/userlogin/updatePassword',
};

interface AccountLogin {
  username: string;
  /** As typed; only its digest leaves the phone. */
  password: string;
  loginManner: number;
  checkCode: string;
  checkCodeKey?: string;
}

interface PhoneLogin {
  mobile: string;
  securityCode: string;
  loginType: string;
  loginManner: number;
}

export interface LoginReply {
  token?: string;
}

export interface Captcha {
  /** Identifies the picture to the login. */
  checkCodeKey: string;
  url: string;
}

/** The user's roles and shops, and the user's own members of the same reply. */
export interface RoleReply {
  roleList?: RoleInfo[];
  shopInfoList?: ShopInfoItem[];
  user: NonNullable<UserInfo['fUser']>;
}

export interface PrivilegeReply {
  privilegeList?: PrivilegeInfo[];
}

interface PrivilegeParams {
  clientType: number;
  roleIdList: (number | string)[];
  userId?: string | number;
}

type MutationOptions<Reply, Variables = void> = UseMutationOptions<Reply, Error, Variables>;
type QueryOptions<Reply> = Partial<UseQueryOptions<Reply>>;

const raw = { rawRes: true } as const;

/** What the service says of the user, whichever role they ask in. It is never shown again from the cache. */
const ofUser = { gcTime: 0, staleTime: 0, meta: { isForAllRoles: true } };

/** What both logins tell of the phone. */
const readDevice = async () => {
  const [uniqueId, { deviceName }] = await Promise.all([device.readUniqueId(), device.readFacts()]);
  return {
    fields: { loginDeviceName: deviceName, loginOs: phone.os === 'android' ? 2 : 1, loginChannel: 7 },
    headers: { 'Teminal-Id': uniqueId },
  };
};

const loginByAccount = async (login: AccountLogin) => {
  const { fields, headers } = await readDevice();
  const body = { ...fields, ...login, password: sha256(login.password) };
  const reply = await http.post<LoginReply>(userApiPaths.loginAccount, body, { ...raw, headers });
  const { result } = reply.data;
  return result && withTexts(result, 'token');
};

const loginByPhone = async (login: PhoneLogin): Promise<LoginReply> => {
  const { fields, headers } = await readDevice();
  const reply = await http.post<string>(
    userApiPaths.loginPhone,
    { ...fields, ...login },
    { ...raw, headers },
  );
  return { token: soundText(reply.data.result) };
};

const loadCaptcha = async (): Promise<Captcha> => {
  const reply = await http.post<{ checkCode?: string; checkCodeKey: string }>(
    userApiPaths.getCaptcha,
    {},
    raw,
  );
  const { result } = reply.data;
  if (!result?.checkCode) throw new Error('没有收到图形验证码');
  return { checkCodeKey: result.checkCodeKey, url: `data:image/png;base64,${result.checkCode}` };
};

const loadUser = async () => {
  const { result } = (await http.get<UserInfo>(userApiPaths.appUserInfo, raw)).data;
  return result && soundUser(result);
};

const loadRoles = async (): Promise<RoleReply> => {
  const reply = await http.post<{ roleInfoList?: RoleInfo[]; shopInfoList?: ShopInfoItem[] }>(
    userApiPaths.userInfo,
    {},
    raw,
  );
  const { roleInfoList, shopInfoList, ...user } = reply.data.result ?? {};
  return { roleList: soundRoles(roleInfoList), shopInfoList: soundShops(shopInfoList), user };
};

const loadPrivileges = async (params?: PrivilegeParams): Promise<PrivilegeReply> => {
  const reply = await http.post<PrivilegeInfo[]>(userApiPaths.userPrivilege, params, raw);
  return { privilegeList: soundPrivileges(reply.data.result) };
};

export const useLoginByAccount = (options?: MutationOptions<LoginReply | undefined, AccountLogin>) =>
  useMutation({ mutationFn: loginByAccount, ...options });

export const usePhoneLogin = (options?: MutationOptions<LoginReply, PhoneLogin>) =>
  useMutation({ mutationFn: loginByPhone, ...options });

export const useCaptcha = (options: UseQueryOptions<Captcha>) =>
  useQuery({ queryFn: loadCaptcha, ...options });

export const useSendSms = (options?: MutationOptions<unknown, { mobile: string }>) =>
  useMutation({ mutationFn: (params) => http.get(userApiPaths.sendSms, { params }), ...options });

export const useQueryAppUserInfo = (options?: MutationOptions<UserInfo | undefined>) =>
  useMutation({ mutationFn: loadUser, ...options });

export const useQueryUserRole = (options?: MutationOptions<RoleReply>) =>
  useMutation({ mutationFn: loadRoles, gcTime: 0, ...options });

export const userRolesQuery = { queryKey: ['v2UserRole'], queryFn: loadRoles, ...ofUser };

export const useQueryV2UserRole = (options?: QueryOptions<RoleReply>) =>
  useQuery({ ...userRolesQuery, ...options });

export const useQueryUserInfo = () =>
  useQuery({ queryKey: ['user'], queryFn: async () => (await loadRoles()).user, ...ofUser });

export const useQueryUserPrivilege = (options?: MutationOptions<PrivilegeReply, PrivilegeParams>) =>
  useMutation({ mutationFn: loadPrivileges, gcTime: 0, ...options });

export const userPrivilegesQuery = (params?: PrivilegeParams) => ({
  queryKey: ['V2UserPrivilege'],
  queryFn: () => loadPrivileges(params),
  ...ofUser,
});

export const useQueryV2UserPrivilege = ({
  params,
  ...options
}: QueryOptions<PrivilegeReply> & { params?: PrivilegeParams } = {}) =>
  useQuery({ ...userPrivilegesQuery(params), ...options });

export const useQueryShops = ({
  params,
  ...options
}: UseQueryOptions<ShopInfoItem[]> & { params?: object }) =>
  useQuery({
    queryFn: async () =>
      soundShops((await http.post<ShopInfoItem[]>(userApiPaths.storeList, params, raw)).data.result),
    ...options,
  });

/** Takes both passwords as digests. */
export const useChangePassword = (
  options?: MutationOptions<unknown, { oldPassword: string; newPassword: string }>,
) =>
  useMutation({
    mutationFn: (passwords) => http.post(userApiPaths.changePassword, passwords),
    ...options,
  });

export const useSendCode = (options?: MutationOptions<unknown, { mobile: string }>) =>
  useMutation({
    mutationFn: ({ mobile }) => http.get(userApiPaths.sendCode, { params: { mobile } }),
    ...options,
  });

export const useVerifyCode = (options?: MutationOptions<unknown, { mobile: string; code: string }>) =>
  useMutation({
    mutationFn: ({ mobile, code }) =>
      http.post(userApiPaths.verifyCode, {
        phone: mobile,
        identifyCode: code,
        smsTypeEnum: 'SMS_REST_PASSWORD',
      }),
    ...options,
  });

export const useResetPassword = (
  options?: MutationOptions<unknown, { code: string; mobile: string; password: string }>,
) =>
  useMutation({
    mutationFn: ({ code, mobile, password }) =>
      http.post(userApiPaths.resetPassword, { securityCode: code, password: sha256(password), mobile }),
    ...options,
  });
