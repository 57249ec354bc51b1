import { type AxiosResponse, type InternalAxiosRequestConfig, isAxiosError } from 'axios';
import { checkEnvelope, failureText, isBinary, readFailedCall } from '@/http/envelope';
import { UnauthorizedError } from '@/http/errors';
import { ServiceClient } from '@/http/ServiceClient';
import { crashReporting } from '@/platform/crashReporting';
import { originOf } from '@/platform/links/originOf';
import { settings } from '@/platform/settings';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { inLogin } from '../loginEnd';
import { resetLogin } from '../resetLogin';
import { roleTypeOf } from '../roles/roleKinds';
import { useAuth } from '../stores/useAuth';

/** Shows the user why a request has failed. */
export const tellFailure = (error: unknown) =>
  showToast({ title: failureText(error), position: 'bottom', icon: 'none', duration: 1000 });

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

  constructor(baseURL?: string) {
    super(baseURL || settings.API_BASE_URL);
    // At once: the caller may be about to end the login.
    this.client.interceptors.request.use(addLogin, null, { synchronous: true });
    this.client.interceptors.response.use(readReply, readFailure);
  }

  protected waitFor<Reply>(request: Promise<Reply>) {
    return inLogin(request, () => new EndedLoginError());
  }

  protected open({ config, data }: AxiosResponse) {
    return isBinary(config.responseType) ? data : data.data || data.result;
  }

  protected report(error: unknown, isTold: boolean) {
    if (error instanceof RefusedLoginError) resetLogin();
    crashReporting.capture(error);
    if (isTold && !(error instanceof EndedLoginError)) tellFailure(error);
  }
}

/** The login in which a request was sent is over. Nobody waits for the answer any more. */
export class EndedLoginError extends UnauthorizedError {}

/** The service refuses the login that the app holds. */
class RefusedLoginError extends UnauthorizedError {}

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

function readFailure(error: unknown) {
  if (!isAxiosError(error)) throw error;
  refuseLate(error.config);
  const { isRefused } = readFailedCall(error);
  if (!isRefused || isForeign(error.config)) throw error;
  throw tokenOf(error.config) === useAuth.getState().token
    ? new RefusedLoginError()
    : new UnauthorizedError();
}

/** The client of the main, the task and the user service. */
export const http = new HTTPClient();
