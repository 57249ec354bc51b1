import axios, { type AxiosResponse, type InternalAxiosRequestConfig, isAxiosError } from 'axios';
import { checkEnvelope, failureText, forgetRequest, isBinary } from '@/http/envelope';
import { UnauthorizedError } from '@/http/errors';
import { type CallOptions, ServiceClient } from '@/http/ServiceClient';
import { crashReporting } from '@/platform/crashReporting';
import { originOf } from '@/platform/links/originOf';
import { settings } from '@/platform/settings';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { resetLogin } from '../resetLogin';
import { roleTypeOf } from '../roles/roleKinds';
import { useAuth } from '../stores/useAuth';

/** The time limit of a request that the user waits behind. */
export const patience = 30_000;

/** The road of every request to the services: adds the login, opens the replies, tells of failures. */
export class HTTPClient extends ServiceClient<undefined> {
  static readonly AUTH_TOKEN_HEADER_NAME = 'Authorization';
  static readonly STORE_TOKEN_HEADER_NAME = 'User-Token';
  static readonly STORE_BRAND_ID = 'Brand-Id';
  static readonly AUTH_ROLE_TYPE_VALUE = 'Role-type';
  static readonly AUTH_GRAY_RELEASE_VALUE = 'tag';

  static createForBaseURL(baseURL: string) {
    return new HTTPClient(baseURL);
  }

  private readonly client;

  constructor(baseURL?: string) {
    super();
    this.client = axios.create({
      baseURL: baseURL || settings.API_BASE_URL,
      timeout: 60_000,
      paramsSerializer: { indexes: null },
    });
    // At once: the caller may be about to end the login.
    this.client.interceptors.request.use(addLogin, null, { synchronous: true });
    this.client.interceptors.response.use(readReply, readFailure);
  }

  protected async call(
    method: string,
    url: string,
    data: unknown,
    { rawRes, handleError = true, ...request }: CallOptions = {},
  ) {
    try {
      const response = await this.client.request({ ...request, method, url, data });
      if (rawRes) return response;
      return isBinary(request.responseType) ? response.data : response.data.data || response.data.result;
    } catch (error) {
      forgetRequest(error);
      crashReporting.capture(error);
      if (handleError && !(error instanceof EndedLoginError))
        showToast({ title: failureText(error), position: 'bottom', icon: 'none', duration: 1000 });
      throw error;
    }
  }
}

/** The login in which a request was sent is over. Nobody waits for the answer any more. */
class EndedLoginError extends UnauthorizedError {}

const services = [
  settings.API_BASE_URL,
  settings.ERP_API_BASE_URL,
  settings.VORTA_API_BASE_URL,
  settings.APP_UPDATE_API_URL,
];

/** A path that is a whole address may lead anywhere. */
const isForeign = ({ baseURL, url = '' }: Partial<InternalAxiosRequestConfig> = {}) => {
  if (!/^([a-z][a-z\d+.-]*:)?\/\//i.test(url)) return false;
  const origin = originOf(url);
  return !origin || ![baseURL, ...services].some((service) => originOf(service) === origin);
};

function addLogin(request: InternalAxiosRequestConfig) {
  if (isForeign(request)) return request;
  const { user, token, currentRole } = useAuth.getState();
  const headers = {
    [HTTPClient.AUTH_TOKEN_HEADER_NAME]: token,
    [HTTPClient.STORE_TOKEN_HEADER_NAME]: token,
    [HTTPClient.STORE_BRAND_ID]: user?.brandBaseInfos?.[0]?.brandId,
    [HTTPClient.AUTH_ROLE_TYPE_VALUE]: roleTypeOf(currentRole),
    [HTTPClient.AUTH_GRAY_RELEASE_VALUE]: settings.APP_TAG_GRAY,
  };
  for (const [name, value] of Object.entries(headers)) {
    if (value) request.headers.set(name, String(value));
    else request.headers.delete(name);
  }
  return request;
}

const tokenOf = (request?: InternalAxiosRequestConfig) =>
  request?.headers.get(HTTPClient.STORE_TOKEN_HEADER_NAME);

/** What was asked for one user must not reach the screens of the next one. */
const refuseLate = (request?: InternalAxiosRequestConfig) => {
  const sent = tokenOf(request);
  if (sent && sent !== useAuth.getState().token) throw new EndedLoginError();
};

const readReply = (response: AxiosResponse) => {
  refuseLate(response.config);
  return checkEnvelope(response);
};

/** Puts what went wrong on the way into words for the user. A refused token ends the login. */
function readFailure(error: unknown) {
  if (!isAxiosError(error)) throw error;
  refuseLate(error.config);
  error.message = error.response ? `服务异常（${error.response.status}）` : '网络连接失败，请稍后重试';
  const codes: unknown[] = [error.status, error.response?.data?.code, error.code, error.response?.status];
  if (isForeign(error.config) || !codes.some((code) => code === 401 || code === 403)) throw error;
  if (tokenOf(error.config) === useAuth.getState().token) resetLogin();
  throw new UnauthorizedError();
}

/** The client of the main, the task and the user service. */
export const http = new HTTPClient();
