import { act, renderHook } from '@testing-library/react-native';
import { PermissionsAndroid } from 'react-native';
import { location } from '@/platform/location';
import { host as permissions } from '@/platform/permissions/index.web';
import { phone } from '@/platform/phone';
import { settle } from '../../../jest/user';
import { locationPermission, useLocation } from './useLocation';
import { usePositioning } from './usePositioning';

jest.mock('react-native-permissions', () => require('react-native-permissions/mock'));

const here = { latitude: 31.2, longitude: 121.4 };
const current = jest.spyOn(location, 'current');

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  permissions.asked.length = 0;
  permissions.refused.clear();
  phone.os = 'android';
  useLocation.setState(useLocation.getInitialState());
  current.mockReset().mockImplementation(async () => ({ ...here }));
});

test('the phone is found, the map flies there, and the same place again is news', async () => {
  const moveCamera = jest.fn();
  const { result } = renderHook(usePositioning);
  expect(result.current.location).toBeNull();
  await act(() => result.current.onAuthorizationPosition({ current: { moveCamera } }));
  await settle();
  const first = result.current.location;
  expect(first).toEqual(here);
  expect(useLocation.getState().mapLocation).toEqual(here);
  expect(moveCamera.mock.calls).toEqual([[{ target: here, zoom: 18 }, 1000]]);
  await act(() => result.current.onAuthorizationPosition());
  await settle();
  expect(result.current.location).toEqual(first);
  expect(result.current.location).not.toBe(first);
});

test('a phone that tells only roughly where it is is known until it is found exactly', async () => {
  const { result } = renderHook(usePositioning);
  const locate = async () => {
    await act(() => result.current.onAuthorizationPosition());
    await settle();
    return useLocation.getState().isObscurePositioning;
  };
  current.mockRejectedValueOnce(new Error('模糊定位失败'));
  expect(await locate()).toBe(true);
  current.mockRejectedValueOnce(new Error('定位超时'));
  expect(await locate()).toBe(true);
  expect(result.current.location).toBeNull();
  expect(await locate()).toBe(false);
  expect(result.current.location).toEqual(here);
});

test('an Android phone offers its exact place from the first question on, and a rough one will do', async () => {
  const actual = jest.requireActual<typeof import('@/platform/permissions')>(
    '@/platform/permissions/index.ts',
  );
  const { ACCESS_COARSE_LOCATION: rough, ACCESS_FINE_LOCATION: exact } = PermissionsAndroid.PERMISSIONS;
  const ask = jest.spyOn(PermissionsAndroid, 'requestMultiple');
  ask.mockResolvedValueOnce({ [rough]: 'granted', [exact]: 'denied' } as never);
  expect(await actual.permissions.request(locationPermission)).toBe(true);
  expect(ask.mock.calls).toEqual([[[rough, exact]]]);
});

test('nobody is looked for without permission', async () => {
  phone.os = 'ios';
  permissions.refused.add('ios.permission.LOCATION_WHEN_IN_USE');
  const { result } = renderHook(usePositioning);
  await act(() => result.current.onAuthorizationPosition());
  await settle();
  expect(current).not.toHaveBeenCalled();
  expect(result.current.location).toBeNull();
});
