import axios, { AxiosError, type AxiosResponse } from 'axios';
import { network } from '@/platform/network';
import { type Envelope, forgetRequest } from './envelope';
import { isUnanswered, UnsentError } from './errors';

/** How long a reply may take, in milliseconds: on a connection that has died none ever comes. */
export const patience = 30_000;

export interface CallOptions {
  params?: object;
  headers?: Record<string, string>;
  /** Asks for the whole reply instead of its payload. */
  rawRes?: boolean;
  /** False when the user need not hear of a failure, or is told by the caller. */
  handleError?: boolean;
  responseType?: 'blob' | 'arraybuffer';
  /** In place of `patience`. */
  timeout?: number;
  signal?: AbortSignal;
  onUploadProgress?: () => void;
}

type RawOptions = CallOptions & { rawRes: true };

interface BodylessCall<Missing> {
  <Payload>(path: string, options: RawOptions): Promise<AxiosResponse<Envelope<Payload>>>;
  <Payload>(path: string, options?: CallOptions): Promise<Payload | Missing>;
}

interface BodyCall<Missing> {
  <Payload>(path: string, body: unknown, options: RawOptions): Promise<AxiosResponse<Envelope<Payload>>>;
  <Payload>(path: string, body?: unknown, options?: CallOptions): Promise<Payload | Missing>;
}

/** What the clients of both apps offer their callers; `Missing` is what they may get in place of a payload. */
export abstract class ServiceClient<Missing> {
  protected readonly client;

  constructor(baseURL: string) {
    this.client = axios.create({ baseURL, timeout: patience, paramsSerializer: { indexes: null } });
  }

  readonly get: BodylessCall<Missing> = (path: string, options?: CallOptions) =>
    this.call('get', path, undefined, options);

  readonly delete: BodylessCall<Missing> = (path: string, options?: CallOptions) =>
    this.call('delete', path, undefined, options);

  readonly post: BodyCall<Missing> = (path: string, body: unknown = {}, options?: CallOptions) =>
    this.call('post', path, body, options);

  readonly put: BodyCall<Missing> = (path: string, body?: unknown, options?: CallOptions) =>
    this.call('put', path, body, options);

  readonly patch: BodyCall<Missing> = (path: string, body?: unknown, options?: CallOptions) =>
    this.call('patch', path, body, options);

  private async call(
    method: string,
    url: string,
    data: unknown,
    { rawRes, handleError = true, ...request }: CallOptions = {},
  ) {
    // Tried all the same: a phone may be wrong about its network.
    const wasOffline = network.isOffline();
    try {
      const response = await this.waitFor(this.client.request({ ...request, method, url, data }));
      return rawRes ? response : this.open(response);
    } catch (cause) {
      // Half a reply shows that the phone was wrong.
      const isUnsent = wasOffline && isUnanswered(cause) && cause.code !== AxiosError.ERR_BAD_RESPONSE;
      const error = isUnsent ? new UnsentError(cause.message) : cause;
      forgetRequest(error);
      this.report(error, handleError);
      throw error;
    }
  }

  /** Ends the wait for a reply that nobody wants any more; the request itself goes on. */
  protected waitFor<Reply>(request: Promise<Reply>) {
    return request;
  }

  /** What the caller gets of a reply. */
  protected abstract open(response: AxiosResponse): AxiosResponse['data'];

  /** Hears of every failure, and tells the user where the caller does not. */
  protected abstract report(error: unknown, isTold: boolean): void;
}
