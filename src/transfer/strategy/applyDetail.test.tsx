/*
 * Tests that an application's screen offers only decisions that fit what the service last said,
 * also when the application is open twice or opened again. The helper open plays a service, puts
 * the screen above a list and returns the service's state, so that a test can make later requests
 * fail.
 */
import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { useAuth } from '@/shell/stores/useAuth';
import { usePrivilege } from '@/shell/stores/usePrivilege';
import type { ServiceId } from '@/task/types';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ApplyDetail } from './ApplyDetail';

const route = 'StrategyTransferApplyDetail';

/** Opens an application that waits for the user, from the list. */
const open = async (id: ServiceId) => {
  useAuth.getState().signIn({ shUserId: 2 });
  usePrivilege.setState({ roleInfoList: [{ roleId: 103 }] });
  // The replies read this object when they are made, so setting isDown on the returned object
  // affects the requests that follow.
  const service = { transferApplicationStatus: 'CREATED', isDown: false };
  playServices(async ({ method }) => {
    // Anything but a GET counts as the decision. The state changes before the delay, so a read
    // answered after that already reports APPROVED.
    if (method !== 'GET') service.transferApplicationStatus = 'APPROVED';
    // Leaves 100 ms in which the screen has no reply yet, so that a test can look at it in
    // between.
    await delay(100);
    if (service.isDown) throw new Error('network');
    const { transferApplicationStatus } = service;
    const people = { auditRoles: [103], newInspectorInfo: { userId: 3 } };
    return { code: 200, data: { id, taskId: 7, transferApplicationStatus, ...people } };
  });
  openScreens({ StrategyTransferApplyList: '列表', [route]: ApplyDetail }, [
    { name: 'StrategyTransferApplyList' },
    { name: route, params: { id } },
  ]);
  await settle(100);
  return service;
};

const goBack = () => act(() => navigation.goBack());
const openAgain = (id: ServiceId) => act(() => navigation.dispatch(StackActions.push(route, { id })));

test('a decision shows also where the application was open beneath its notification, which names it by a text', async () => {
  await open(5);
  // The id is now the text "5" instead of the number 5. The screen beneath can show the decision
  // only if both lead to the same record.
  openAgain('5');
  await settle(100);
  await press('同意');
  await press('确定');
  goBack();
  await settle(500);
  expect(screen.getByText('已处理')).toBeTruthy();
  expect(screen.queryByText('待审核')).toBeNull();
});

test.each([
  ['after it was left', goBack],
  ['above itself, by a notification', () => {}],
])('an application opened again %s offers no decision until it has been read', async (_, leave) => {
  const service = await open(6);
  leave();
  await settle(500);
  service.isDown = true;
  openAgain(6);
  // Looks first before the reply is there, when only the earlier record could bring the button
  // back, and then again after the read has failed.
  await settle();
  expect(screen.queryByText('同意')).toBeNull();
  await settle(100);
  expect(screen.queryByText('同意')).toBeNull();
  service.isDown = false;
  await press('重新加载');
  expect(screen.getByText('同意')).toBeTruthy();
});

test('an application opened again is also read when the clock of the phone was set back meanwhile', async () => {
  await open(7);
  goBack();
  await settle(500);
  // With the clock a minute back, the earlier read seems to lie in the future, so a check of its
  // age by the clock would take it for fresh.
  jest.setSystemTime(Date.now() - 60_000);
  openAgain(7);
  await settle(100);
  expect(screen.getByText('同意')).toBeTruthy();
});
