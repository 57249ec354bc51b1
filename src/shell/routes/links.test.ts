/*
 * Drives QVLinking through the web host and reads the outcome from the real stores. Each test
 * starts from a logged-in supervisor who also has the manager role. Links sent while the app runs
 * go through receive and may change the login, whereas stateOf only turns a path into navigation
 * state.
 */
import { host } from '@/platform/links/index.web';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { QVLinking } from './links';

const manager = { roleId: 1, roleName: '店长', roleCategory: '2' };
const supervisor = { roleId: 2, roleName: '督导', roleCategory: '1' };

beforeEach(() => {
  useAuth.setState({
    user: { shUserId: 1, mobile: '13800010001' },
    token: 'token',
    loginStatus: 'login',
    currentRole: supervisor,
    currentRoleList: [supervisor, manager],
    currentPrivilege: ['schedule'],
  });
  // Only category 2 has codes here, so 'tasks' can reach currentPrivilege only by a change to the
  // manager role.
  usePrivilege.setState({
    principalPrivilegeList: [{ roleCategory: '2', principalPrivilegeList: [{ url: 'tasks' }] }],
  });
});

const receive = (link: string) => {
  const open = jest.fn();
  const stop = QVLinking.subscribe?.(open);
  host.send(link);
  // Unsubscribing keeps this listener from hearing the links that later tests send.
  stop?.();
  return open;
};

const stateOf = (path: string) => QVLinking.getStateFromPath?.(path, QVLinking.config);

test('a link for the user opens in the role that it names', () => {
  const link = 'qv-didozivur://taskdetail/12/34?mobile=13800010001&roletype=2';
  expect(receive(link)).toHaveBeenCalledWith(link);
  expect(useAuth.getState()).toMatchObject({ currentRole: manager, currentPrivilege: ['tasks'] });
});

test('a link for a role that the user lacks opens in the current one', () => {
  expect(receive('qv-didozivur://webview?mobile=13800010001&roletype=3')).toHaveBeenCalled();
  expect(useAuth.getState().currentRole).toBe(supervisor);
});

// In the third row the user's number is undefined while the missing query value is null, so the
// strict comparison still tells them apart.
test.each([
  ['another user', '?mobile=13900000000', {}],
  ['nobody', '', {}],
  ['nobody, while the user has no number either', '', { user: { shUserId: 1 } }],
  ['a user without rights', '?mobile=13800010001', { loginStatus: 'noPrivilege' as const }],
])('a link for %s ends the login', (_, query, state) => {
  useAuth.setState(state);
  expect(receive(`qv-didozivur://taskdetail/12/34${query}`)).not.toHaveBeenCalled();
  expect(useAuth.getState()).toMatchObject({ user: undefined, loginStatus: 'logout' });
});

// Path segments fill the named parameters in order, 12 as id and 34 as workSheetId, and the query
// joins them in the same params.
test('a link opens its screen above the tabs', () => {
  expect(stateOf('taskdetail/12/34?mobile=1')).toMatchObject({
    routes: [{ name: 'Main' }, { name: 'TaskDetail', params: { id: '12', workSheetId: '34', mobile: '1' } }],
  });
});

// The last path spells the U as %55, which decodes to the same customUrl, so removal has to act on
// parsed parameters and not on the text of the link.
test.each([
  'webview?url=/tasks&customUrl=https://example.com',
  'webview?url=/tasks&customUrl=https://example.com&customUrl=https://example.org',
  'webview?url=/tasks&custom%55rl=https://example.com',
])('%s cannot choose the site', (path) => {
  expect(stateOf(path)?.routes.at(-1)).toMatchObject({ name: 'WebView', params: { url: '/tasks' } });
  expect(stateOf(path)?.routes.at(-1)?.params).not.toHaveProperty('customUrl');
});

test('a link that starts the app opens once, and nothing without a login', async () => {
  host.startWith('qv-didozivur://webview?url=/tasks');
  expect(await QVLinking.getInitialURL?.()).toBe('qv-didozivur://webview?url=/tasks');
  expect(await QVLinking.getInitialURL?.()).toBeUndefined();
  useAuth.setState({ user: undefined });
  expect(stateOf('webview?url=/tasks')).toBeUndefined();
});
