/*
 * Checks what becomes of a user's state when their login ends: clean-up goes on past a failure,
 * and unsent input comes back to the same user alone. The tests change the auth store and the app
 * state, and call keepForSameUser again under the same name to act as a new start of the app,
 * since that call reads and removes what is stored. Subscriptions and the app state outlast a
 * test.
 */
import { act, render, screen } from '@testing-library/react-native';
import { host as appState } from '@/platform/appState/index.web';
import { showModal } from '@/ui/components/modal/showModal';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { allowUploads } from '../../jest/services';
import { settle } from '../../jest/user';
import { keepForSameUser, onLoginEnd } from './loginEnd';
import { logOut, resetLogin } from './resetLogin';
import { useAuth } from './stores/useAuth';
import { _useOssToken } from './stores/useOssToken';

test('a login ends whole, whatever fails on the way', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  render(<OverlayHost />);
  const { signIn, setCurrentRole, setUser } = useAuth.getState();
  signIn({ shUserId: 1 });
  setCurrentRole({ roleId: 1, roleCategory: '1' });
  allowUploads();
  await act(async () => void showModal({ content: '未保存的原因' }));
  const work = jest.fn(() => {
    throw new Error('no');
  });
  // Each call subscribes a listener of its own, so the same function has to run twice although its
  // first run throws.
  onLoginEnd(work);
  onLoginEnd(work);

  // A new nickname leaves shUserId at 1, so the listeners return early.
  setUser({ nickName: '小李' });
  expect(work).not.toHaveBeenCalled();
  act(resetLogin);
  expect(work).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('未保存的原因')).toBeNull();
  expect(_useOssToken.getState().data).toBeUndefined();
  expect(useAuth.getState().currentRole).toBeUndefined();
});

test.each([
  ['comes back to the same user', 1, ['已清洁']],
  ['comes to nobody else', 2, []],
])('what was held when the phone ended the app %s, once', async (_, shUserId, expected) => {
  const found: string[] = [];
  const start = () =>
    keepForSameUser(
      '测试',
      () => '已清洁',
      (held) => found.push(held),
    );
  useAuth.getState().signIn({ shUserId: 1 });
  start();
  appState.set('background');
  useAuth.setState({ user: { shUserId } });
  found.length = 0;
  // The first start takes the entry off the phone even when its owner, 1, is not the present user,
  // 2, so the second finds nothing in either case.
  start();
  start();
  expect(found).toEqual(expected);
  // Nor does it when the app goes on and has sent it.
  appState.set('background');
  appState.set('active');
  await settle(5000);
  start();
  expect(found).toEqual(expected);
});

const putAway = () => appState.set('background');

// Put away after resetLogin, keep has no user and stores what was left; put away before it, the
// entry is already stored and endLogin writes it back. After logOut keep stores nothing, and a
// later resetLogin finds no user, so it cannot mark the end as the app's own.
test.each<[string, (() => void)[], string[]]>([
  ['by itself', [resetLogin, putAway], ['已清洁']],
  ['behind another app', [putAway, resetLogin], ['已清洁']],
  ['by its user, in memory alone,', [logOut, putAway], []],
  ['by its user, who then opens a link,', [logOut, resetLogin, putAway], []],
])('what was held of a login that has ended %s waits for the next one', (_, steps, stored) => {
  const startWith = (found: string[]) =>
    keepForSameUser(
      '退出',
      () => '已清洁',
      (held) => found.push(held),
    );
  const inMemory: string[] = [];
  const onPhone: string[] = [];
  useAuth.getState().signIn({ shUserId: 1 });
  startWith(inMemory);
  for (const step of steps) step();
  startWith(onPhone);
  useAuth.getState().signIn({ shUserId: 1 });
  expect(inMemory).toEqual(['已清洁']);
  expect(onPhone).toEqual(stored);
  appState.set('active');
});

test('what was sent behind the camera does not come back when the phone ends the app there', () => {
  const found: string[] = [];
  let text = '已清洁';
  const start = () =>
    keepForSameUser(
      '相机',
      () => text,
      (held) => found.push(held),
    );
  useAuth.getState().signIn({ shUserId: 1 });
  const keep = start();
  appState.set('background');
  text = '';
  // Without this call the phone would still hold the text as it was when the app went to the
  // background.
  keep();
  start();
  expect(found).toEqual(['']);
  appState.set('active');
});

test.each<[string, string[], (change: (text: string) => void) => void]>([
  ['what is being written', ['已清洁'], () => {}],
  ['nothing that was sent since', [''], (change) => change('')],
  [
    'nothing of who has logged out',
    [],
    (change) => {
      logOut();
      change('已更换');
    },
  ],
])('an update that starts the app anew at the return of its user brings back %s', (_, expected, happen) => {
  const found: string[] = [];
  let text = '已清洁';
  const start = (give: (held: string) => void) => keepForSameUser('更新', () => text, give);
  useAuth.getState().signIn({ shUserId: 1 });
  const keep = start(() => {});
  appState.set('background');
  // For 5000 ms after the return isKept stays true, so the keep below still writes to the phone.
  appState.set('active');
  happen((next) => {
    text = next;
    keep();
  });
  start((held) => found.push(held));
  useAuth.getState().signIn({ shUserId: 1 });
  expect(found).toEqual(expected);
});
