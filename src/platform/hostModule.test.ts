/**
 * Checks that a missing native module costs only its own feature: listening, clearing and emitting
 * stay silent, while reads reject. `requireActual` loads the phone's implementations by their full
 * paths, past any mocks.
 */
const { push } = jest.requireActual<typeof import('./push')>('./push/index.ts');
const { hostBridge } = jest.requireActual<typeof import('./hostBridge')>('./hostBridge/index.ts');

test('what the host lacks fails alone', async () => {
  const stops = [push.onMessage(() => {}), hostBridge.onEvent('vorta_run_state', () => {})];
  for (const stop of stops) stop();
  push.clearInitialMessage();
  hostBridge.emit('template', 'route', {});
  await expect(push.readInitialMessage()).rejects.toThrow();
  await expect(hostBridge.readProperty('fromPath')).rejects.toThrow();
});
