/*
 * Runs the role and privilege functions against the real `useAuth` and `usePrivilege` stores: a
 * test fills them, passes in a reply or a role, and compares what the stores hold afterwards. The
 * component and the role kind hooks are checked through the text they render. Both stores outlive
 * a test and are therefore put back before each one.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { Permission } from './Permission';
import {
  initUserPrivilege,
  initUserRole,
  switchUserRole,
  useCheckCompanyMember,
  useDisinfectionPermission,
  usePermission,
  useSecondAuditPermission,
} from './permissionHooks';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

const role = (roleCategory: string, roleName = '其他') => ({ roleId: roleName, roleCategory, roleName });
const codes = (roleCategory: string | number, ...urls: string[]) => ({
  roleCategory,
  principalPrivilegeList: urls.map((url) => ({ url })),
});

// `true` replaces the whole state instead of merging into it. Clearing the mocks matters to the
// check that no toast was shown.
beforeEach(() => {
  useAuth.setState(useAuth.getInitialState(), true);
  usePrivilege.setState(usePrivilege.getInitialState(), true);
  jest.clearAllMocks();
});

// The number is the index of the role that must become current. In the first row category 1 at
// index 2 beats both shop roles; in the second 店长 at index 3 beats 店助, 收银 and the third party; in
// the third the earlier role is taken.
test.each([
  [[role('2', '店助'), role('2', '店长'), role('1')], 2],
  [[role('3', '消杀'), role('2', '收银'), role('2', '店助'), role('2', '店长')], 3],
  [[role('2', '收银'), role('2', '厨师')], 0],
])('the role that ranks highest is taken, the list keeps its order: %j', (roleList, first) => {
  useAuth.getState().signIn({ shUserId: 1, nickName: '小李' });
  // Category 4, CORP and a role without a category must all be dropped, although they stand first
  // in the reply.
  const unknown = [role('4'), role('CORP'), { roleId: 9 }];
  const shops = [{ shopId: 's1' }, { shopId: 's2' }];
  expect(
    initUserRole({ roleList: [...unknown, ...roleList], shopInfoList: shops, user: { fsUserId: 5 } }),
  ).toEqual(roleList);
  expect(useAuth.getState()).toMatchObject({
    user: { shUserId: 1, nickName: '小李', fUser: { fsUserId: 5 } },
    currentRole: roleList[first],
    currentRoleList: roleList,
    currentShopInfo: { shopId: 's1' },
  });
});

// A category 2 given as a number does not match the role's '2' here, so the second row finds no
// codes. The last row joins both entries of category 2 in reply order and leaves out x. With
// noPrivilege the old codes stay.
test.each([
  ['no entry', [], 'noPrivilege', ['old']],
  ['only other categories', [codes('1', 'a'), codes(2, 'b')], 'noPrivilege', ['old']],
  ['only an empty entry', [codes('2'), { roleCategory: '2' }], 'noPrivilege', ['old']],
  ['two entries', [codes('2', 'b', 'a'), codes('1', 'x'), codes('2', 'c')], 'login', ['b', 'a', 'c']],
])('a privilege reply with %s settles the login', (_case, privilegeList, loginStatus, currentPrivilege) => {
  const shop = role('2');
  // The role list must not be empty: without roles `initUserPrivilege` logs the user in with no
  // codes.
  useAuth.setState({ currentRole: shop, currentRoleList: [shop], currentPrivilege: ['old'] });
  initUserPrivilege({ privilegeList });
  expect(useAuth.getState()).toMatchObject({ loginStatus, currentPrivilege });
});

test('a switch takes the codes of the first entry of the role, or the right to anything', () => {
  useAuth.setState({ loginStatus: 'login', currentPrivilege: ['old'] });
  // Unlike `initUserPrivilege`, the switch compares categories as numbers and stops at the first
  // match: 1 and '1' both fit, and a is taken without b.
  usePrivilege.setState({ principalPrivilegeList: [codes(1, 'a'), codes('1', 'b')] });
  switchUserRole(role('1'));
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'login', currentPrivilege: ['a'] });
  switchUserRole(role('2'));
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'noPrivilege', currentPrivilege: ['a'] });
  expect(switchUserRole(undefined)).toBe(false);
  expect(useAuth.getState().currentPrivilege).toEqual([]);
});

test('one of several codes is enough, and only a missing right is told', () => {
  useAuth.setState({ currentPrivilege: ['a'] });
  const { checkPermission, checkPagePermission } = renderHook(usePermission).result.current;
  // An empty code is refused before the toast is considered, hence no message although all three
  // calls ask for one.
  expect([checkPermission(['x', 'a'], true), checkPermission('', true), checkPermission([], true)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(checkPagePermission([])).toBe(false);
  expect(showToast).not.toHaveBeenCalled();
  expect(checkPermission('x', true)).toBe(false);
  expect(showToast).toHaveBeenCalledWith({
    title: '用户暂无权限',
    icon: 'none',
    position: 'bottom',
    duration: 2000,
  });
});

test('a block shows for its privilege and condition', () => {
  useAuth.setState({ currentPrivilege: ['a'] });
  render(
    <>
      <Permission permission="a">
        <Text>held</Text>
      </Permission>
      <Permission permission={['a']}>
        <Text>open</Text>
      </Permission>
      <Permission permission={['a', false]}>
        <Text>closed</Text>
      </Permission>
      <Permission permission="b">
        <Text>missing</Text>
      </Permission>
    </>,
  );
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['held', 'open']);
});

function RoleKinds() {
  const kinds = [useCheckCompanyMember(), useDisinfectionPermission(), useSecondAuditPermission()];
  return <Text>{kinds.map(Number).join('')}</Text>;
}

// The digits stand for company member, disinfection and auditor. Name and category must both fit:
// 消杀 in a shop role gives 000, in category 3 it gives 010.
test.each([
  [role('1'), '100'],
  [role('CORP'), '100'],
  [role('2', '消杀'), '000'],
  [role('3', '消杀公司'), '010'],
  [role('DISINFECTION', '消杀公司'), '010'],
  [role('3', '二方审核'), '001'],
  [undefined, '000'],
])('the kind of %j', (currentRole, kinds) => {
  useAuth.setState({ currentRole });
  render(<RoleKinds />);
  screen.getByText(kinds);
});
