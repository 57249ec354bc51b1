import { act, screen } from '@testing-library/react-native';
import { CreateDisinfection } from '@/disinfection/emergency/CreateDisinfection';
import { logInForEach } from '../../../../jest/login';
import { navigation, openScreens } from '../../../../jest/screens';
import { playServices } from '../../../../jest/services';
import { press, settle } from '../../../../jest/user';
import { TaskDisinfectList } from './TaskDisinfectList';

logInForEach({
  user: { shUserId: 1 },
  currentRole: { roleId: 2, roleCategory: '2' },
  currentShopInfo: { shopId: '1001' },
});

const ok = (result?: unknown) => ({ code: 200, result });
const List = () => <TaskDisinfectList isShown />;

test.each([
  ['', ok()],
  [' without a reply', new TypeError('Network request failed')],
])('a request that ends%s after its form was left joins the list', async (_case, outcome) => {
  const requests: object[] = [];
  let end = () => {};
  playServices(async ({ path }) => {
    if (path.includes('find-by-key')) return ok({ value: '["鼠迹"]' });
    if (path.endsWith('/list-page-app')) return ok({ data: [...requests] });
    await new Promise<void>((resolve) => (end = resolve));
    requests.push({ id: 7, createUserName: '王芳' });
    if (outcome instanceof Error) throw outcome;
    return outcome;
  });
  openScreens({ Main: List, CreateDisinfection }, [{ name: 'Main' }]);
  await press('发起紧急消杀任务');
  await press('鼠迹');
  await press('确定', 2000);
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
  end();
  // The reply, the pause before the list is loaded again, and its reply.
  for (const ms of [0, 300, 0]) await settle(ms);
  expect(screen.getByText('创建人：王芳')).toBeOnTheScreen();
});
