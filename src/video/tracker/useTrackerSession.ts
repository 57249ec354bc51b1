/*
 * Keeps one session with the service for the shop on view, beats on it and reports operations
 * under it. `startHeartbeat` sets the shop, and `_getRootSessionId` then finds, awaits or opens
 * its session for whoever asks. The state sits in one store that can change during a wait, so the
 * code reads it again after waiting before it acts on it. Reports made while no shop is set are
 * held back until a later one can be sent.
 */
import dayjs from 'dayjs';
import { once } from 'es-toolkit';
import { giveUp, stepError } from '@/http/stepError';
import { appState } from '@/platform/appState';
import { useTrackerStore } from '@/shell/stores/useTrackerStore';
import { TabType } from '../player/useVideoStatus';
import { type CameraChannel, createSession, sendHeartbeat, sendOperation } from '../queries';
import { type ReportedOperation, _useTrackerSessionStore as tracker } from './useTrackerSessionStore';

const beatInterval = 15_000;

const openSession = async (shopId: string) => {
  try {
    const sessionId = await createSession({ shopId });
    if (!sessionId) throw new Error('没有会话编号');
    // The user may have moved on while the service answered; the id is stored only if its shop is
    // still the current one.
    if (tracker.getState().shopId === shopId) tracker.setState({ sessionId });
    return sessionId;
  } finally {
    // Runs after a failure too, as a rejected promise left here would be handed to later callers
    // and block a new try. It follows the storing of the id, so no caller finds both missing and
    // opens a second session.
    tracker.setState(({ pendingSessions }) => ({
      pendingSessions: { ...pendingSessions, [shopId]: undefined },
    }));
  }
};

/** The session of the shop that is being watched; opened when there is none. */
const _getRootSessionId = async (): Promise<string> => {
  const { shopId, sessionId, pendingSessions } = tracker.getState();
  if (!shopId) throw new Error('没有正在查看的门店');
  const pending = pendingSessions[shopId];
  if (pending) return pending;
  if (sessionId) return sessionId;
  // Nothing is awaited between the look at `pendingSessions` and this entry, so callers in the
  // same moment share one opening.
  const opening = openSession(shopId);
  tracker.setState({ pendingSessions: { ...pendingSessions, [shopId]: opening } });
  return opening;
};

const describe = (device?: CameraChannel) => ({
  channelId: device?.channelId ?? '',
  channelName: device?.channelName ?? '',
});

/** What the service calls the watching on a tab. */
export const viewOf = (tab?: TabType) => (tab === TabType.LIVE ? '实时监控' : '回放监控');

const reportVideoOperation = async ({
  operatedAt = new Date().toISOString(),
  ...facts
}: Omit<ReportedOperation, 'operatedAt'> & { operatedAt?: string }) => {
  // The time is fixed at the call, so waiting for a session doesn't shift it.
  const operation = { ...facts, operatedAt };
  if (!tracker.getState().shopId) {
    tracker.setState(({ tempOperationList }) => ({ tempOperationList: [...tempOperationList, operation] }));
    return;
  }
  // Errors end in the log, so callers can leave the promise alone.
  try {
    const sessionId = await _getRootSessionId();
    // Read after the wait and emptied at once, so two reports that waited together don't both send
    // the held operations.
    const { tempOperationList } = tracker.getState();
    tracker.setState({ tempOperationList: [] });
    const sent = [...tempOperationList, operation].map((each) => sendOperation({ ...each, sessionId }));
    await Promise.all(sent);
  } catch (error) {
    console.log('上报操作失败', error);
  }
};

/**
 * Without a camera on view there is nothing to name, and no report goes out.
 */
const reportOfDevice = (operationType: string) => {
  const { device } = tracker.getState();
  if (device) reportVideoOperation({ ...describe(device), operationType });
};

/** The service puts it in several ways that a session has lapsed. */
const isLapsed = (answer: unknown) =>
  !answer || (typeof answer === 'object' && 'data' in answer && answer.data === false);

const replaceSession = async () => {
  const { shopId } = tracker.getState();
  if (!shopId) return;
  await _getRootSessionId();
  // The shop may have changed while the new session opened; its view must not be reported under
  // another shop.
  const { shopId: current, device, tab } = tracker.getState();
  if (current === shopId) reportVideoOperation({ ...describe(device), operationType: viewOf(tab) });
};

const beat = async () => {
  const { sessionId } = tracker.getState();
  if (!sessionId) return;
  try {
    const answer = await sendHeartbeat({ sessionId });
    // By now another session may have taken its place.
    if (!isLapsed(answer) || tracker.getState().sessionId !== sessionId) return;
    // Cleared first, or `_getRootSessionId` would hand back the lapsed session.
    tracker.setState({ sessionId: '' });
    await replaceSession();
  } catch (error) {
    giveUp(stepError('心跳异常 ', error));
  }
};

/**
 * The timer keeps running in the background and its ticks are skipped here; the single beat at the
 * change calls `beat` directly.
 */
const _doBeat = () => {
  if (!tracker.getState().isBackground) beat();
};

/**
 * Many components may use the hook, but `once` leaves a single listener, so a change to the
 * background sends one beat.
 */
const followAppState = once(() =>
  appState.onChange((state) => {
    const isBackground = state === 'background';
    tracker.setState({ isBackground });
    if (isBackground) beat();
  }),
);

const startHeartbeat = async (shopId: string) => {
  const { shopId: before, timer } = tracker.getState();
  // A repeated call for the same shop leaves the running timer and its rhythm alone.
  if (before === shopId && timer) return;
  clearInterval(timer);
  tracker.setState({ shopId, timer: undefined });
  try {
    await _getRootSessionId();
  } catch (error) {
    console.log('创建会话失败', error);
    return;
  }
  const now = tracker.getState();
  // Two calls for one shop can wait for the same session; the first to return sets the timer and
  // the second finds it there.
  if (now.shopId === shopId && !now.timer) tracker.setState({ timer: setInterval(_doBeat, beatInterval) });
};

/**
 * Openings under way stay in `pendingSessions`: their answer is dropped if the shop is no longer
 * current, and a quick return to it can still use them.
 */
const stopHeartbeat = () => {
  clearInterval(tracker.getState().timer);
  tracker.setState({
    timer: undefined,
    sessionId: undefined,
    shopId: undefined,
    tab: undefined,
    device: undefined,
  });
};

/**
 * The camera is noted at the start, so switching cameras during the recording doesn't change what
 * is reported.
 */
const startRecord = (startTime?: number) => {
  const { device, playbackTime } = tracker.getState();
  tracker.setState({
    recordStartParams: { device, startTime: startTime ?? playbackTime, operationTime: Date.now() },
  });
};

const formatTime = (time: number) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

const endRecord = () => {
  const { recordStartParams } = tracker.getState();
  if (!recordStartParams) return;
  const { device, startTime, operationTime } = recordStartParams;
  // The length is the real time that has passed: a start at 08:00:00 and 10 seconds of recording
  // end at 08:00:10.
  const endTime = startTime + Date.now() - operationTime;
  reportVideoOperation({
    ...describe(device),
    operationType: `录像 ${formatTime(startTime)} - ${formatTime(endTime)}`,
    operatedAt: new Date(operationTime).toISOString(),
  });
  tracker.setState({ recordStartParams: undefined });
};

/**
 * One object for the whole app, so its functions keep their identity and can stand in effect
 * dependencies without running them again.
 */
export const viewingTracker = {
  signal: useTrackerStore.getState().signal,
  destroy: useTrackerStore.getState().destroy,
  setTab: tracker.getState().setTab,
  setDevice: tracker.getState().setDevice,
  setPlaybackTime: tracker.getState().setPlaybackTime,
  startHeartbeat,
  stopHeartbeat,
  reportVideoOperation,
  reportTalk: () => reportOfDevice('麦克风'),
  reportScreenshot: () => reportOfDevice('截图'),
  startRecord,
  endRecord,
};

/** Tells the service who watches which shop, and what they keep of it. */
export const useTrackerSession = () => {
  followAppState();
  return viewingTracker;
};
