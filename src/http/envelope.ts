import { AxiosError, type AxiosResponse, isAxiosError } from 'axios';
import { isPlainObject } from 'es-toolkit';
import { errorText } from '@/ui/errorText';
import { ServerError } from './errors';
import { clearNulls } from './sound';

/** What the services wrap around every payload. */
export interface Envelope<Payload> {
  /** 200 when the service did what it was asked. */
  code: number;
  msg?: string;
  message?: string;
  data?: Payload;
  result?: Payload;
}

export const isBinary = (type?: string) => type === 'blob' || type === 'arraybuffer';

const noReply = '网络连接失败，请稍后重试';

/** Lets a reply pass that the service marks as done; any other becomes an error with the service's own words. */
export const checkEnvelope = (response: AxiosResponse) => {
  const body = response.data;
  if (isBinary(response.config.responseType)) return response;
  // Half a reply, or the page of a Wi-Fi in its place: the service may have done what it was asked.
  if (!isPlainObject(body)) throw new AxiosError(noReply, AxiosError.ERR_BAD_RESPONSE);
  if (body.code === 200) {
    clearNulls(body.data);
    clearNulls(body.result);
    return response;
  }
  const message: string =
    [body.msg, body.message].find((text) => text && typeof text === 'string') ?? '未知异常';
  throw new ServerError(message.replace('参数异常:', ''), response);
};

/** Puts what went wrong on the way into words for the user, and finds out whether the login was refused. */
export const readFailedCall = (error: AxiosError<Partial<Envelope<unknown>>>) => {
  const { response } = error;
  error.message = response ? `服务异常（${response.status}）` : noReply;
  const codes: unknown[] = [error.status, response?.data?.code, error.code, response?.status];
  return { isRefused: codes.some((code) => code === 401 || code === 403) };
};

/** Errors are logged and reported, and the request holds the login and at times a password. */
export function forgetRequest(error: unknown) {
  if (!(error instanceof ServerError || isAxiosError(error))) return;
  // A phone's error of a lost connection names its request once more, as the target of an event.
  for (const holder of [error, error.response]) {
    if (holder) Object.assign(holder, { config: undefined, request: undefined, event: undefined });
  }
}

/** What the user is told of a failed request. */
export const failureText = (error: unknown): string => {
  const told =
    error instanceof ServerError || isAxiosError(error) ? error.response?.data?.message : undefined;
  return String(told || errorText(error));
};
