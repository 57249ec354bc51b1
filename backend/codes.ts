import { randomInt, randomUUID } from 'node:crypto';
import { drawDigits } from './captcha';

/** Codes that are waiting to be typed, by what they belong to: a picture's key or a purpose and a number. */
const codes = new Map<string, { key: string; code: string; label: string; sent: Date }>();

/** Far more than are typed at a time, also by browser tests that run side by side. */
const most = 200;

const remember = (key: string, label: string, length: number) => {
  const code = Array.from({ length }, () => randomInt(10)).join('');
  codes.delete(key);
  codes.set(key, { key, code, label, sent: new Date() });
  const oldest = codes.keys().next().value;
  if (codes.size > most && oldest) codes.delete(oldest);
  console.log(`${label}: ${code}`);
  return code;
};

export type SmsPurpose = 'login' | 'reset';

const sms = {
  login: { label: '登录短信', length: 6 },
  reset: { label: '找回密码短信', length: 5 },
};

export const newCaptcha = () => {
  const checkCodeKey = randomUUID();
  return { checkCodeKey, checkCode: drawDigits(remember(checkCodeKey, '图形验证码', 4)).toString('base64') };
};

export const sendSms = (purpose: SmsPurpose, mobile: string) => {
  remember(`${purpose} ${mobile}`, `${sms[purpose].label} ${mobile}`, sms[purpose].length);
};

/** Compares without using the code up. */
export const isSmsCode = (purpose: SmsPurpose, mobile: string, code: string) =>
  codes.get(`${purpose} ${mobile}`)?.code === code;

/** A right SMS code counts once. */
export const takeSmsCode = (purpose: SmsPurpose, mobile: string, code: string) =>
  isSmsCode(purpose, mobile, code) && codes.delete(`${purpose} ${mobile}`);

/** A picture counts for one attempt, right or wrong. */
export const takeCaptcha = (key: string, code: string) => {
  const right = codes.get(key)?.code === code;
  codes.delete(key);
  return right;
};

/** The codes that are waiting, the newest first. */
export const waitingCodes = () => [...codes.values()].reverse();
