/*
 * Tests the tracker against a played service, moving time forward with `settle` instead of
 * waiting. `play` returns a function that lists the bodies sent to one call, so a test can check
 * what went out and under which session. The store is shared by the whole module, which is why it
 * is reset before each test and the heartbeat stopped after it.
 */
import { renderHook } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { host as phoneState } from '@/platform/appState/index.web';
import { useAuth } from '@/shell/stores/useAuth';
import { playServices, type SentRequest } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { TabType } from '../player/useVideoStatus';
import type { CameraChannel } from '../queries';
import { viewingTracker as tracker, useTrackerSession } from './useTrackerSession';
import { _useTrackerSessionStore as store } from './useTrackerSessionStore';

const camera: CameraChannel = {
  channelId: '7',
  channelName: '后厨',
  channelStatus: 1,
  deviceSerial: 'K7',
  channelNo: 1,
};
const live = { channelId: '7', channelName: '后厨', operationType: '实时监控' };

/** Answers as the service does; a shop named in `slow` waits that long for its session. */
const play = ({
  slow = {},
  beat = () => true,
}: {
  /**
   * Milliseconds by shop number; a shop that isn't named answers with no added delay.
   */
  slow?: Record<string, number>;
  /**
   * The answer to a heartbeat, which may be a promise; false stands for a lapsed session.
   */
  beat?: () => unknown;
} = {}) => {
  let sessions = 0;
  const sent = playServices(async ({ path, body }: SentRequest) => {
    if (path.endsWith('heartbeat')) return { code: 200, result: await beat() };
    if (path.endsWith('operation')) return { code: 200, result: true };
    const { shopId } = body as { shopId: string };
    sessions += 1;
    // Counted when the request arrives, not when it is answered: the second request gets "1002-2"
    // even if the first is still waiting.
    const result = `${shopId}-${sessions}`;
    await delay(slow[shopId] ?? 0);
    return { code: 200, result };
  });
  return (call: string) => sent.filter(({ path }) => path.endsWith(call)).map(({ body }) => body);
};

// Rendering the hook is what starts following the app state; the plain functions of `tracker`
// don't do so.
beforeEach(() => {
  store.setState(store.getInitialState(), true);
  renderHook(useTrackerSession);
});
afterEach(() => tracker.stopHeartbeat());

test('one session serves a viewing: it beats every 15 seconds until the screen closes', async () => {
  const bodies = play();
  tracker.startHeartbeat('1001');
  tracker.reportVideoOperation(live);
  // Beats fall due at 15 and 30 seconds, and the extra 100 ms leave room for the session to open
  // first.
  await settle(30_100);
  expect(bodies('create')).toEqual([{ shopId: '1001' }]);
  expect(bodies('operation')).toEqual([{ ...live, sessionId: '1001-1', operatedAt: expect.any(String) }]);
  expect(bodies('heartbeat')).toEqual([{ sessionId: '1001-1' }, { sessionId: '1001-1' }]);
  tracker.stopHeartbeat();
  await settle(60_000);
  expect(bodies('heartbeat')).toHaveLength(2);
});

// The change to the background sends the first beat at once. The timer goes on ticking for the
// next minute without sending, and its first tick after the return sends the second.
test('in the background one beat goes out, at the change', async () => {
  const bodies = play();
  tracker.startHeartbeat('1001');
  await settle(100);
  phoneState.set('background');
  await settle(60_000);
  expect(bodies('heartbeat')).toHaveLength(1);
  phoneState.set('active');
  await settle(15_000);
  expect(bodies('heartbeat')).toHaveLength(2);
});

// The shop is left after 1 second and the session arrives after 3, so the late answer must neither
// be stored nor start a timer.
test('a session that is opened after the user has left beats for nobody', async () => {
  const bodies = play({ slow: { '1001': 3000 } });
  tracker.startHeartbeat('1001');
  await settle(1000);
  tracker.stopHeartbeat();
  await settle(60_000);
  expect(bodies('heartbeat')).toEqual([]);
  expect(store.getState().sessionId).toBeUndefined();
});

test('the next shop gets a session of its own, and nothing of the shop before', async () => {
  const bodies = play({ slow: { '1001': 3000 } });
  tracker.startHeartbeat('1001');
  tracker.setDevice(camera);
  await settle(1000);
  tracker.stopHeartbeat();
  tracker.startHeartbeat('1002');
  // The camera belonged to the shop before and was cleared with it, so this screenshot has nothing
  // to report and the list below holds one operation.
  tracker.reportScreenshot();
  tracker.reportVideoOperation({ ...live, channelId: '9' });
  await settle(16_000);
  expect(bodies('create')).toEqual([{ shopId: '1001' }, { shopId: '1002' }]);
  expect(bodies('operation')).toEqual([expect.objectContaining({ sessionId: '1002-2', channelId: '9' })]);
  expect(bodies('heartbeat')).toEqual([{ sessionId: '1002-2' }]);
});

// The beat sent at 14 seconds waits 4 and the one at 15 waits 3, so both learn of the lapse at
// about 18 seconds. The first to return replaces the session; the other must see that its session
// is gone and leave the new one alone.
test('a lapsed session is replaced once, and the view on it reported again', async () => {
  const answers = [4000, 3000];
  const bodies = play({
    beat: async () => {
      const wait = answers.shift();
      if (wait === undefined) return true;
      await delay(wait);
      return false;
    },
  });
  tracker.startHeartbeat('1001');
  tracker.setDevice(camera);
  tracker.setTab(TabType.LIVE);
  await settle(14_000);
  phoneState.set('background');
  phoneState.set('active');
  await settle(10_000);
  expect(bodies('heartbeat')).toHaveLength(2);
  expect(bodies('create')).toHaveLength(2);
  expect(bodies('operation')).toEqual([expect.objectContaining({ ...live, sessionId: '1001-2' })]);
});

test('a recording is reported with its start and length, and what came early with the next session', async () => {
  jest.setSystemTime(new Date('2026-05-04T10:00:00+08:00'));
  const bodies = play();
  // No shop is being watched yet, so this waits in the store and goes out along with the next
  // report.
  tracker.reportVideoOperation({ ...live, operatedAt: 'early' });
  // Ending a recording that was never started must report nothing.
  tracker.endRecord();
  tracker.startHeartbeat('1001');
  tracker.setDevice(camera);
  tracker.setPlaybackTime(new Date('2026-05-03T08:00:00+08:00').getTime());
  tracker.startRecord();
  // Ten seconds of recording move the end from 08:00:00 to 08:00:10, while `operatedAt` keeps the
  // moment the recording began.
  await settle(10_000);
  tracker.endRecord();
  await settle(100);
  expect(bodies('operation')).toEqual([
    { ...live, sessionId: '1001-1', operatedAt: 'early' },
    {
      channelId: '7',
      channelName: '后厨',
      sessionId: '1001-1',
      operationType: '录像 2026-05-03 08:00:00 - 2026-05-03 08:00:10',
      operatedAt: '2026-05-04T02:00:00.000Z',
    },
  ]);
});

test('nothing of a viewing outlives the login', async () => {
  const bodies = play();
  useAuth.setState({ user: { shUserId: 1 } as never });
  tracker.startHeartbeat('1001');
  await settle(100);
  // The login ends before the first beat is due, so a minute that had room for four beats must
  // stay silent.
  useAuth.setState({ user: undefined });
  await settle(60_000);
  expect(bodies('heartbeat')).toEqual([]);
});
