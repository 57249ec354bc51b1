import { type AxiosResponse, isAxiosError } from 'axios';
import { checkEnvelope, failureText, isBinary, readFailedCall } from '@/http/envelope';
import { UnauthorizedError } from '@/http/errors';
import { ServiceClient } from '@/http/ServiceClient';
import { hostBridge } from '@/platform/hostBridge';
import { settings } from '@/platform/settings';
import { Toast, type ToastHandle } from '@/ui/components/toast/Toast';
import { useAuth } from '../login/useAuth';

const hostOf = (env: string) => {
  if (env === 'test') return settings.VORTA_TEST_HOST;
  return env === 'stage' ? settings.VORTA_STAGE_HOST : settings.VORTA_PRODUCTION_HOST;
};

/** The repair service of the environment for which the app was built. */
export const serviceRoot = (env = settings.ENV) => `${hostOf(env).replace(/\/$/, '')}/api`;

/** A refused login is the host's to end. */
function readFailure(error: unknown) {
  if (!isAxiosError(error) || !readFailedCall(error).isRefused) throw error;
  hostBridge.emit('vorta', 'tokenInvalid', {});
  throw new UnauthorizedError();
}

/** The road of every request to the repair service: adds the login, opens the replies, tells of failures. */
export class HTTPClient extends ServiceClient<never> {
  static readonly STORE_TOKEN_HEADER_NAME = 'User-Token';

  private readonly told = new Map<string, ToastHandle>();

  static createForBaseURL(baseURL: string) {
    return new HTTPClient(baseURL);
  }

  constructor(baseURL = serviceRoot()) {
    super(baseURL);
    this.client.interceptors.request.use((request) => {
      request.headers.set(HTTPClient.STORE_TOKEN_HEADER_NAME, useAuth.getState().token);
      return request;
    });
    this.client.interceptors.response.use(checkEnvelope, readFailure);
  }

  protected open(response: AxiosResponse) {
    return isBinary(response.config.responseType) ? response : response.data.data;
  }

  /** Tells of a failure. On a dead line many are alike, and the same words again take the place of those before. */
  report(error: unknown, isTold = true) {
    if (!isTold) return;
    const message = failureText(error);
    this.told.get(message)?.close();
    this.told.set(message, Toast(message));
  }
}

export const http = new HTTPClient();
