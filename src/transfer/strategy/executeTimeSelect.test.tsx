/*
 * Tests what the question does when a reply is lost, when the route has no id and when a second,
 * different answer follows. The played service takes an answer but fails its request, so the
 * screen has to read the application again to learn what became of it. The helper answers gives
 * the bodies that were really sent.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ExecuteTimeSelect } from './ExecuteTimeSelect';

/** Opens the question. The service takes an answer, and its reply is lost. */
async function open(id?: number) {
  const service = { isDown: false, transferApplicationStatus: 'WAITING_CONFIRM' };
  const sent = playServices(({ path }) => {
    // The state changes before the error is thrown: the answer counts, although the sender sees
    // only a network failure.
    if (path.endsWith('confirm')) service.transferApplicationStatus = 'APPROVED';
    if (path.endsWith('confirm') || service.isDown) throw new Error('network');
    const { transferApplicationStatus } = service;
    return { code: 200, data: { id, taskId: id, transferApplicationStatus } };
  });
  openScreens({ ExecuteConfirm: '列表', ExecuteTimeSelect }, [
    { name: 'ExecuteConfirm' },
    { name: 'ExecuteTimeSelect', params: { id } },
  ]);
  await settle();
  const answers = () => sent.filter(({ path }) => path.endsWith('confirm')).map(({ body }) => body);
  return { service, sent, answers };
}

beforeEach(() => useAuth.getState().signIn({ shUserId: 2 }));

test('an answer whose reply was lost is not given again, and leads back to the list', async () => {
  const { answers } = await open(5);
  await press('提交');
  expect(screen.getByText('请选择执行时段')).toBeTruthy();
  // The record has no deadline, so the row's text starts with these words. The anchor keeps the
  // pattern off the other row, which contains them further on.
  await press(/^能完成到店/);
  await press('提交');
  expect(screen.getByText('提交成功')).toBeTruthy();
  expect(navigation.getCurrentRoute()?.name).toBe('ExecuteConfirm');
  expect(answers()).toEqual([{ taskId: 5, confirmedOnTime: true }]);
});

test('without an entry nothing is asked, nor offered to be loaded again', async () => {
  const { sent } = await open();
  expect(screen.getByText('任务加载失败')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();
  expect(sent).toEqual([]);
});

test('another answer that comes too late is not reported as given', async () => {
  const { service, answers } = await open(6);
  // Now the read after the answer fails as well, so the screen cannot tell whether it was taken
  // and stays open for another try.
  service.isDown = true;
  await press(/^能完成到店/);
  await press('提交');
  service.isDown = false;
  await press(/^超过/);
  await press('提交');
  fireEvent.changeText(screen.getByPlaceholderText('请填写原因，最多150个字'), '路途太远');
  await press('确认提交');
  expect(screen.getByText(earlierTaken)).toBeTruthy();
  // Only the yes was sent. The no was held back, because the application was no longer waiting for
  // an answer.
  expect(answers()).toEqual([{ taskId: 6, confirmedOnTime: true }]);
});
