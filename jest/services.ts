import { notifyManager } from '@tanstack/react-query';
import { _useOssToken } from '@/shell/stores/useOssToken';

// Replies reach the screen before the awaited call of a test ends.
notifyManager.setScheduler(queueMicrotask);

/** What left the app: one request to a service. */
export interface SentRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Headers;
  /** Absent for a form with files. */
  body: unknown;
}

/** Fails when the app no longer waits for the reply. */
const givenUp = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));

/**
 * Plays the services for the test that calls it, from the network on: `answer` gives each request's reply, a
 * JSON body or a whole `Response`, or throws for a dead network. Returns the requests sent so far.
 */
export function playServices(answer: (request: SentRequest) => unknown) {
  const sent: SentRequest[] = [];
  /** Node forgets a request that nobody holds, and would never tell that it was given up. */
  const held: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    held.push(input, request);
    const url = new URL(request.url);
    const text = await request.text();
    const isForm = request.headers.get('Content-Type')?.startsWith('multipart/');
    const seen = {
      method: request.method,
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers: request.headers,
      body: text && !isForm ? JSON.parse(text) : undefined,
    };
    sent.push(seen);
    const reply = await Promise.race([answer(seen), givenUp(request.signal)]);
    return reply instanceof Response ? reply : Response.json(reply);
  });
  return sent;
}

/** Gives the app the credentials with which it stores files. */
export const allowUploads = () =>
  _useOssToken.getState().updateData({
    securityToken: 'token',
    accessKeyId: 'id',
    accessKeySecret: 'secret',
    expiration: 'soon',
    bucket: 'photos',
    prefix: 'a/',
  });
