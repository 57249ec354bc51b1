import { playServices } from '../../jest/services';
import { saveCreateTransfer } from './strategyTransferApi';

test.each([
  ['is known as taken by its record', 'CREATE_WAIT_AUDIT', true],
  ['is not mistaken for the one that has brought the task', 'CREATE_AUTO_APPROVED', false],
])('an application without a reply %s', async (_case, operateAction, isTaken) => {
  jest.spyOn(console, 'log').mockImplementation();
  playServices(({ path }) => {
    if (path.endsWith('/create')) throw new TypeError('Network request failed');
    return { code: 200, data: [{ operateAction }] };
  });
  const taskId = Number(isTaken);
  const outcome = await saveCreateTransfer({ taskId, reason: '请假' }).catch(() => false);
  expect(outcome).toBe(isTaken);
});
