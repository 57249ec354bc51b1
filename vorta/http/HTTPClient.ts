import axios, { isAxiosError } from 'axios';
import { checkEnvelope, failureText, forgetRequest, isBinary } from '@/http/envelope';
import { UnauthorizedError } from '@/http/errors';
import { type CallOptions, ServiceClient } from '@/http/ServiceClient';
import { hostBridge } from '@/platform/hostBridge';
import { settings } from '@/platform/settings';
import { Toast } from '@/ui/components/toast/Toast';
import { useAuth } from '../login/useAuth';

const hostOf = (env: string) => {
  if (env === 'test') return settings.VORTA_TEST_HOST;
  return env === 'stage' ? settings.VORTA_STAGE_HOST : settings.VORTA_PRODUCTION_HOST;
};

/** The repair service of the environment for which the app was built. */
export const serviceRoot = (env = settings.ENV) => `${hostOf(env).replace(/\/$/, '')}/api`;

/** A refused login is the host's to end. */
function readFailure(error: unknown) {
  if (!isAxiosError(error)) throw error;
  const codes: unknown[] = [error.status, error.response?.data?.code, error.code, error.response?.status];
  if (codes.some((code) => code === 401 || code === 403)) {
    hostBridge.emit('vorta', 'tokenInvalid', {});
    throw new UnauthorizedError();
  }
  error.message = error.response ? `服务异常（${error.response.status}）` : '网络连接失败，请稍后重试';
  throw error;
}

/** The road of every request to the repair service: adds the login, opens the replies, tells of failures. */
export class HTTPClient extends ServiceClient<never> {
  static readonly STORE_TOKEN_HEADER_NAME = 'User-Token';

  static createForBaseURL(baseURL: string) {
    return new HTTPClient(baseURL);
  }

  private readonly client;

  constructor(baseURL = serviceRoot()) {
    super();
    this.client = axios.create({ baseURL, timeout: 30_000, paramsSerializer: { indexes: null } });
    this.client.interceptors.request.use((request) => {
      request.headers.set(HTTPClient.STORE_TOKEN_HEADER_NAME, useAuth.getState().token);
      return request;
    });
    this.client.interceptors.response.use(checkEnvelope, readFailure);
  }

  protected async call(
    method: string,
    url: string,
    data: unknown,
    { rawRes, handleError = true, ...request }: CallOptions = {},
  ) {
    try {
      const response = await this.client.request({ ...request, method, url, data });
      return rawRes || isBinary(request.responseType) ? response : response.data.data;
    } catch (error) {
      forgetRequest(error);
      if (handleError) Toast(failureText(error));
      throw error;
    }
  }
}

export const http = new HTTPClient();

/** Whether a request ended without an answer: the service may have done what it was asked. */
export const isUnanswered = (error: unknown) => isAxiosError(error) && !error.response;
