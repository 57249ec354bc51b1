import { screen } from '@testing-library/react-native';
import { openScreens } from '../../../../jest/screens';
import { playServices } from '../../../../jest/services';
import { press, settle } from '../../../../jest/user';
import { EmployeeFaces } from './EmployeeFaces';

test('a tab that was open before shows what has come since when it is chosen again', async () => {
  let data = [{ id: 1, status: 'APPROVING', applyUserName: '刘军' }];
  const sent = playServices(() => ({ code: 200, data: { data } }));
  openScreens({ FaceApproval: EmployeeFaces }, [{ name: 'FaceApproval' }]);
  await settle();
  await press('已处理');
  data = [{ id: 2, status: 'APPROVING', applyUserName: '李强' }];
  await press('待处理');
  expect(screen.getByText('李强')).toBeTruthy();
  expect(sent.map(({ body }) => body)).toMatchObject([
    { status: ['APPROVING'] },
    { status: ['COMPLETED', 'REJECT'] },
    { status: ['APPROVING'] },
  ]);
});
