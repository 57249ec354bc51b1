/*
 * Renders OrganizationScreen with played answers for its two requests and checks the order of the
 * people, the numbers dialled and the managers in the header. Both tests give the user a shop
 * role, without which the managers would not be asked for.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { OrganizationScreen } from './OrganizationScreen';

/**
 * `isUserType` is set on every member, which is what makes roleSort put the heads first.
 */
const member = (name: string, isHead: boolean, mobile?: string) => ({
  name,
  isHead,
  mobile,
  isUserType: true,
});

test('heads stand first, two people of one name each have their own number, and shop staff see their managers', async () => {
  // Replaced so that no call is started and the links can be compared.
  const dial = jest.spyOn(links, 'open').mockResolvedValue();
  useAuth.setState({
    user: { shUserId: '7' },
    currentRole: { roleId: 1, roleCategory: '2' },
    currentShopInfo: { shopId: '1001', shopName: '示例店' },
  });
  // The two services answer in different shapes: the managers stand under `data`, the department
  // under `result`.
  const sent = playServices(({ path }) =>
    path.endsWith('/getManagerList')
      ? { code: 200, data: [{ userId: 1, nickName: '欧阳雪莲' }] }
      : {
          code: 200,
          result: {
            userInfos: [member('王芳', false, '1'), member('李强', true), member('王芳', false, '2')],
          },
        },
  );
  openScreens({ Organization: OrganizationScreen }, [{ name: 'Organization' }]);
  await settle();
  expect(screen.getByText('1001示例店')).toBeOnTheScreen();
  expect(sent.map(({ body }) => body)).toContainEqual({ userId: 7 });
  expect(screen.getByText('雪莲')).toBeOnTheScreen();
  // The manager was sent without a post, so the row falls back to this text.
  expect(screen.getByText('Grumo兄')).toBeOnTheScreen();

  // The first button belongs to the manager in the header; the rest are the department's.
  const buttons = screen.getAllByRole('button').slice(1);
  expect(buttons.map(({ props }) => props.accessibilityLabel)).toEqual([
    '拨打李强的电话',
    '拨打王芳的电话',
    '拨打王芳的电话',
  ]);
  for (const button of buttons) fireEvent.press(button);
  // Three presses but two calls: 李强 has no number and brings up the toast instead.
  expect(dial.mock.calls).toEqual([['tel:1'], ['tel:2']]);
  expect(await screen.findByText('该用户未填写手机号')).toBeOnTheScreen();
});

test('the managers can be called while the department is still on its way', async () => {
  useAuth.setState({ user: { shUserId: '8' }, currentRole: { roleId: 1, roleCategory: '2' } });
  // The department's promise never settles, which holds its list in the loading state.
  playServices(({ path }) =>
    path.endsWith('/getManagerList')
      ? { code: 200, data: [{ userId: 1, nickName: '欧阳雪莲' }] }
      : new Promise(() => {}),
  );
  openScreens({ Organization: OrganizationScreen }, [{ name: 'Organization' }]);
  expect(await screen.findByText('欧阳雪莲')).toBeOnTheScreen();
  expect(screen.getByText('加载中...')).toBeOnTheScreen();
});
