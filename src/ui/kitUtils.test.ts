/*
 * Runs `callInterceptor` with each kind of answer; comparing the whole list also catches a second
 * call.
 */
import { callInterceptor } from './kitUtils';

test.each([
  ['nothing given', undefined, 'done'],
  ['gives nothing', () => undefined, 'done'],
  ['gives false', () => false, 'canceled'],
  ['gives true later', async () => true, 'done'],
  ['gives false later', async () => false, 'canceled'],
  ['fails later', () => Promise.reject(new Error('no')), 'canceled'],
  [
    'throws',
    () => {
      throw new Error('no');
    },
    'canceled',
  ],
])('an interceptor that %s', async (_name, interceptor, expected) => {
  const answers: string[] = [];
  callInterceptor(interceptor, {
    args: [],
    done: () => answers.push('done'),
    canceled: () => answers.push('canceled'),
  });
  // Promised answers settle only after `callInterceptor` has returned, so the check waits a tick.
  await new Promise(process.nextTick);
  expect(answers).toEqual([expected]);
});
