import { act, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { TaskRectificationScreen } from './TaskRectificationScreen';

test('what was answered on the web page of a kind is no longer counted on return', async () => {
  useAuth.setState({ currentShopInfo: { shopId: '1001', shopName: '南京东路店' } });
  let open = 7;
  const sent = playServices(({ path }) => ({
    code: 200,
    data: path.startsWith('/qv-api/') ? { patrolTask: open } : {},
  }));
  openScreens({ TaskRectification: TaskRectificationScreen, WebView: '网页' }, [
    { name: 'TaskRectification' },
  ]);
  await settle();
  expect(screen.getByText('7')).toBeOnTheScreen();
  expect(sent).toHaveLength(2);

  await press('到店巡检整改任务');
  open = 6;
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('6')).toBeOnTheScreen();
});
