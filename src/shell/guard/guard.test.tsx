/*
 * Checks who gets past a guarded page and what the refusal screen offers. The cases put privileges
 * or roles into the login store before they draw, and read the outcome from the texts on the
 * screen or from the store.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { useAuth } from '../stores/useAuth';
import { NotFoundScreen } from './NotFoundScreen';
import { WrapAuthorization } from './WrapAuthorization';

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
);

const Page = ({ title }: { title: string }) => <Text>{title}</Text>;

test('a guarded page shows to whoever holds its code when it is drawn', () => {
  const Guarded = WrapAuthorization(Page, 'licence', true);
  useAuth.setState({ currentPrivilege: [] });
  render(<Guarded title="证照" />, { wrapper });
  expect(screen.getByText('无权限访问')).toBeTruthy();
  useAuth.setState({ currentPrivilege: ['licence'] });
  // The guard does not watch the store, so the new privilege counts only once a rerender makes it
  // look again.
  screen.rerender(<Guarded title="证照" />);
  expect(screen.getByText('证照')).toBeTruthy();
});

// Without `show` the refusal is an empty view, so no text can match. A page without a code is
// refused before the privileges are looked up.
test.each([
  ['a refused card', 'card', false],
  ['a page without a code', undefined, false],
])('%s shows nothing', (_, code, show) => {
  const Guarded = WrapAuthorization(Page, code, show);
  useAuth.setState({ currentPrivilege: [''] });
  render(<Guarded title="诊断" />, { wrapper });
  expect(screen.queryByText(/./)).toBeNull();
});

const role = (roleCategory: string) => ({ roleId: roleCategory, roleCategory });

// Two roles of category '2' leave nothing to switch to. The texts are compared in the order in
// which they are drawn.
test.each([
  [['1', '2'], {}, ['无权限访问', '切换角色', '退出登录']],
  [['2', '2'], {}, ['无权限访问', '退出登录']],
  [[], { logout: true }, ['无权限访问']],
])('with roles of the categories %j and %j it offers %j', (categories, props, texts) => {
  useAuth.setState({ currentRoleList: categories.map(role) });
  render(<NotFoundScreen {...props} />, { wrapper });
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(texts);
});

test('the logout ends the login', () => {
  useAuth.setState({ user: { shUserId: 1 }, loginStatus: 'noPrivilege' });
  render(<NotFoundScreen />, { wrapper });
  fireEvent.press(screen.getByText('退出登录'));
  expect(useAuth.getState()).toMatchObject({ user: undefined, loginStatus: 'logout' });
});
