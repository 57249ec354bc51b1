import { onlineManager, useQuery } from '@tanstack/react-query';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { host as network } from '@/platform/network/index.web';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { ApiProvider } from './ApiProvider';
import { actInCategory } from './roles/actInCategory';
import { useAuth } from './stores/useAuth';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

test('a lost or unknown network is told to the user and to the query cache', () => {
  const { unmount } = render(<ApiProvider />);
  expect(showToast).not.toHaveBeenCalled();
  for (const lost of [false, null]) {
    network.setConnected(lost);
    expect(showToast).toHaveBeenLastCalledWith({ icon: 'error', title: '无网络连接' });
    expect(onlineManager.isOnline()).toBe(false);
  }
  network.setConnected(true);
  expect(showToast).toHaveBeenCalledTimes(2);
  expect(onlineManager.isOnline()).toBe(true);
  unmount();
});

test('screens that are drawn anew without a network tell of it once', () => {
  network.setConnected(false);
  render(<ApiProvider />).unmount();
  jest.mocked(showToast).mockClear();
  const { unmount } = render(<ApiProvider />);
  expect(showToast).toHaveBeenCalledTimes(1);
  unmount();
  network.setConnected(true);
});

const load = async () => `of ${useAuth.getState().user?.shUserId}`;

function Screen() {
  const { data } = useQuery({ queryKey: ['codes'], queryFn: load, staleTime: Number.POSITIVE_INFINITY });
  return <Text>{data ?? 'nothing'}</Text>;
}

test('what is still loading for one role is asked for again when a notification or link brings another', async () => {
  const roles = ['1', '2'].map((roleCategory) => ({ roleId: roleCategory, roleCategory }));
  useAuth.setState({ currentRole: roles[0], currentRoleList: roles });
  const answers: ((count: number) => void)[] = [];
  const count = () => new Promise<number>((resolve) => answers.push(resolve));
  const unread = renderHook(() => useQuery({ queryKey: ['unread'], queryFn: count }), {
    wrapper: ApiProvider,
  });
  act(() => actInCategory('2'));
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[0]?.(13);
  answers[1]?.(4);
  await waitFor(() => expect(unread.result.current.data).toBe(4));
});

test('what one user loaded is gone for the next one', async () => {
  const { signIn, signOut } = useAuth.getState();
  const open = () => render(<Screen />, { wrapper: ApiProvider });

  signIn({ shUserId: 'A' });
  const first = open();
  await waitFor(() => screen.getByText('of A'));
  first.unmount();
  act(signOut);
  signIn({ shUserId: 'B' });
  open();
  screen.getByText('nothing');
  await waitFor(() => screen.getByText('of B'));
});
