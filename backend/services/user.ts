/*
 * Handles captchas, login by password or SMS code, password changes, and what the app asks about
 * the logged-in user. Passwords exist here only as SHA-256 digests: the client sends a digest, and
 * it is compared with the one in the shared map. For a reset, sendResetPwdSms comes first,
 * verifyCodeByMobile may check the code, and resetPasswordByMobile takes it and stores the new
 * digest.
 */
import { createHash } from 'node:crypto';
import { isSmsCode, newCaptcha, type SmsPurpose, sendSms, takeCaptcha, takeSmsCode } from '../codes';
import { endLogins, openLogin } from '../logins';
import { ownShops } from '../organisations';
import { organisations } from '../samples/shops';
import { password, type SampleUser, users } from '../samples/users';
import { body, give, query, Refusal, service } from '../service';

export const routes = service();

const digest = (text: string) => createHash('sha256').update(text).digest('hex');
/**
 * Every account starts with the sample password. Changes live in this map only, so a restart
 * brings the sample password back.
 */
const passwords = new Map(users.map((user) => [user.account, digest(password)]));

/**
 * Spaces in the number are ignored. Callers go on with the mobile of the user found, not with the
 * text typed, so that a code is sent and checked under the same spelling.
 */
const userOfMobile = (mobile: string) => {
  const user = users.find((candidate) => candidate.mobile === mobile.replace(/\s/g, ''));
  if (!user) throw new Refusal('该手机号未开通账号');
  return user;
};

const checkDigest = (text: string) => {
  // A SHA-256 digest is 32 bytes, hence 64 hex digits. They must be lowercase, because digests are
  // compared as plain text.
  if (!/^[0-9a-f]{64}$/.test(text)) throw new Refusal('参数异常:密码未加密');
};

const needsDevice = (terminal: string | undefined) => {
  if (!terminal) throw new Refusal('参数异常:缺少设备编号');
};

routes.post('/zk-api/userlogin/getCheckCode', (c) => give(c, newCaptcha()));

routes.post('/zk-api/userlogin/teminalLogin', async (c) => {
  needsDevice(c.req.header('Teminal-Id'));
  const login = await body<Record<'username' | 'password' | 'checkCode' | 'checkCodeKey', string>>(
    c,
    'username',
    'password',
    'checkCode',
    'checkCodeKey',
  );
  checkDigest(login.password);
  // The captcha is checked before the account is looked up, so a wrong one gets the same answer
  // whether or not the account exists.
  if (!takeCaptcha(login.checkCodeKey, login.checkCode)) throw new Refusal('图形验证码错误或已过期');
  const user = users.find(({ account }) => account === login.username);
  // An unknown account and a wrong password share one message, so the answer doesn't tell which of
  // the two it was.
  if (!user || passwords.get(user.account) !== login.password) throw new Refusal('账号或密码错误');
  return give(c, { token: openLogin(user) });
});

routes.post('/zk-api/userlogin/loginByMobile', async (c) => {
  needsDevice(c.req.header('Teminal-Id'));
  const login = await body<Record<'mobile' | 'securityCode', string>>(c, 'mobile', 'securityCode');
  const user = userOfMobile(login.mobile);
  if (!takeSmsCode('login', user.mobile, login.securityCode)) throw new Refusal('短信验证码错误或已过期');
  // The token is the whole answer here, while the password login wraps it in an object.
  return give(c, openLogin(user));
});

/**
 * The purpose keeps the codes apart: one sent for a login is checked as "login" and one for a
 * reset as "reset".
 */
const smsCalls: [path: string, purpose: SmsPurpose][] = [
  ['/zk-api/userlogin/sendSms', 'login'],
  ['/zk-api/userlogin/sendResetPwdSms', 'reset'],
];
for (const [path, purpose] of smsCalls) {
  routes.get(path, (c) => {
    sendSms(purpose, userOfMobile(query(c, 'mobile').mobile).mobile);
    return give(c);
  });
}

routes.post('/zk-api/userlogin/verifyCodeByMobile', async (c) => {
  const sent = await body<Record<'phone' | 'identifyCode', string>>(c, 'phone', 'identifyCode');
  // Asks isSmsCode instead of takeSmsCode, because the client has to present the same code again
  // when it sends the new password.
  if (!isSmsCode('reset', userOfMobile(sent.phone).mobile, sent.identifyCode)) {
    throw new Refusal('短信验证码错误或已过期');
  }
  return give(c);
});

routes.post('/zk-api/userlogin/resetPasswordByMobile', async (c) => {
  const reset = await body<Record<'mobile' | 'securityCode' | 'password', string>>(
    c,
    'mobile',
    'securityCode',
    'password',
  );
  // The form of the password is checked before the code is taken, so a malformed one is refused
  // without touching the code.
  checkDigest(reset.password);
  const user = userOfMobile(reset.mobile);
  if (!takeSmsCode('reset', user.mobile, reset.securityCode)) throw new Refusal('短信验证码错误或已过期');
  passwords.set(user.account, reset.password);
  // Ends the account's logins once the new digest is in place.
  endLogins(user.account);
  return give(c);
});

routes.post('/zk-api/userlogin/updatePassword', async (c) => {
  const change = await body<Record<'oldPassword' | 'newPassword', string>>(c, 'oldPassword', 'newPassword');
  const { account } = c.get('user');
  checkDigest(change.newPassword);
  // The old password needs no check of its form: anything but the stored digest fails to match.
  if (passwords.get(account) !== change.oldPassword) throw new Refusal('原密码错误');
  passwords.set(account, change.newPassword);
  return give(c);
});

const shopRows = (user: SampleUser) => ownShops(user).map(({ shopId, shopName }) => ({ shopId, shopName }));

routes.get('/zk-api/user/getUserInfo', (c) => {
  const { id, nickName, account, mobile } = c.get('user');
  return give(c, {
    shUserId: id,
    nickName,
    userName: account,
    mobile,
    brandBaseInfos: [{ brandId: 1, brandName: '示例餐饮' }],
  });
});

routes.post('/zk-api/user/app/info', (c) => {
  const user = c.get('user');
  return give(c, {
    fsUserId: user.id,
    nickname: user.nickName,
    phone: user.mobile,
    roleInfoList: user.roles.map(({ roleId, roleName, roleCategory }) => ({
      roleId,
      roleName,
      roleCategory,
    })),
    shopInfoList: shopRows(user),
  });
});

routes.post('/zk-api/user/app/privilege', async (c) => {
  await body<Record<'clientType' | 'userId', number>>(c, 'clientType', 'userId');
  // Roles without privileges are left out, so a user who has none gets an empty list.
  const granted = c.get('user').roles.filter((role) => role.privileges.length);
  return give(
    c,
    granted.map((role) => ({
      roleCategory: role.roleCategory,
      principalPrivilegeList: role.privileges.map((url) => ({ url })),
    })),
  );
});

routes.post('/zk-api/user/app/getShopList', (c) => give(c, shopRows(c.get('user'))));

routes.post('/zk-api/pvx/shop/getGroupShopTree', async (c) => {
  await body<{ groupType: number }>(c, 'groupType');
  return give(c, organisations);
});
