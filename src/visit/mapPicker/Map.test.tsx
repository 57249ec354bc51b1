/*
 * Runs the whole picker with a stub for the map and with searches that stay open until a test
 * answers them. `open` fakes the services and puts the picker above a web page; `answer` then
 * settles a search by its number in the order of asking, which lets answers overtake each other.
 * Outcomes are read from the camera calls, the routes and the shared location store.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { location } from '@/platform/location';
import type { MapViewProps } from '@/platform/mapView/types';
import { useLocation } from '@/shell/location/useLocation';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { MapScreen } from './Map';

/**
 * Holds the props of the latest render, so a test can report camera stops and pressed points as
 * the map would. Jest lets a mock factory use outer variables whose names begin with "mock".
 */
let mockMap: MapViewProps;
const mockMoveCamera = jest.fn();
jest.mock('@/platform/mapView', () => {
  // Required in here because Jest lifts the mock above the imports.
  const { useImperativeHandle } = jest.requireActual('react');
  return {
    MapView: (props: MapViewProps) => {
      mockMap = props;
      useImperativeHandle(props.ref, () => ({ moveCamera: mockMoveCamera }), []);
      return null;
    },
  };
});

/**
 * `at` has the longitude first, whereas the searches below are sent with the latitude first.
 */
const place = (id: string, at = '121.48,31.24') => ({
  id,
  name: `地点${id}`,
  address: `${id}路`,
  location: at,
});
const here = { latitude: 31.2, longitude: 121.4 };

/** Searches that wait for the test to answer them, in the order of asking. */
let waiting: ((places: unknown) => void)[];
const answer = async (search: number, ...places: ReturnType<typeof place>[]) => {
  // A number that was not asked for is passed over silently, so a wrong index shows up in later
  // expectations.
  waiting[search]?.({ code: 200, data: places });
  await settle();
};

const open = async (params?: object) => {
  waiting = [];
  const sent = playServices(({ path }) => {
    // Answered at once, unlike the searches; its city code is the 021 that follows the words in a
    // search by name.
    if (path.endsWith('regeo')) return { code: 200, data: { addressComponent: { citycode: '021' } } };
    return new Promise((resolve) => waiting.push(resolve));
  });
  openScreens({ Main: '首页', WebView: '网页', MapSelection: MapScreen }, [
    { name: 'Main' },
    { name: 'WebView', params: { url: '/visit', id: 5 } },
    { name: 'MapSelection', params },
  ]);
  await settle();
  return {
    /** What was searched for. */
    searches: () =>
      sent.flatMap(({ path, body }) => {
        // A search by name becomes "words city", one around a point its coordinates; requests for
        // the city are left out.
        const { keywords, city, location: at } = body as Record<string, string>;
        return path.endsWith('regeo') ? [] : [keywords ? `${keywords} ${city}` : at];
      }),
  };
};

const routes = () => navigation.getRootState()?.routes ?? [];

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  mockMoveCamera.mockClear();
  // The store lives outside the screens and would carry a place from one test into the next.
  useLocation.setState(useLocation.getInitialState());
  // Without a position the picker searches around 39.91095,116.37296, unless a test supplies one.
  jest.spyOn(location, 'current').mockRejectedValue(new Error('没有定位信号'));
});

test('the map flies to the phone, and the first place there can be chosen', async () => {
  jest.mocked(location.current).mockResolvedValue(here);
  const { searches } = await open();
  expect(mockMoveCamera.mock.calls).toEqual([[{ target: here, zoom: 18 }, 1000]]);
  // A map comes to rest not quite where it was sent.
  act(() => mockMap.onCameraIdle({ latitude: 31.20000004, longitude: 121.4 }));
  // The stop 0.00000004 degrees off must not set off a third search.
  expect(searches()).toEqual(['39.91095,116.37296', '31.2,121.4']);
  await answer(1, place('A', '121.41,31.21'), place('B'));
  // Search 0 was overtaken by search 1, so its answer is dropped.
  await answer(0, place('old'));
  expect(screen.queryByText('地点old')).toBeNull();
  const button = screen.getByText('选择');
  fireEvent.press(button);
  // Without the focus check this second press would close the web page as well.
  await press(button);
  expect(routes().map(({ name }) => name)).toEqual(['Main', 'WebView']);
  const { selectedLocation, locationInfo } = useLocation.getState();
  expect(selectedLocation).toEqual({ longitude: 121.41, latitude: 31.21 });
  expect(locationInfo).toEqual(place('A', '121.41,31.21'));
});

test('typing searches once it has ended, and an older search that answers later changes nothing', async () => {
  const { searches } = await open();
  const field = screen.getByPlaceholderText('搜索');
  // Pauses of 300 ms are too short to end the typing, so the three texts lead to one search, for
  // the last.
  for (const text of ['图', '图书', '图书馆']) {
    fireEvent.changeText(field, text);
    await settle(300);
  }
  await settle(500);
  expect(searches()).toEqual(['39.91095,116.37296', '图书馆 021']);
  await answer(1, place('馆'));
  await answer(0, place('A'));
  expect(screen.getByText('地点馆')).toBeOnTheScreen();
  expect(useLocation.getState().locationInfo.id).toBe('馆');
  // An emptied field goes back to searching around the map's centre, which is search 2.
  fireEvent.changeText(field, '');
  await settle(500);
  expect(searches().at(-1)).toBe('39.91095,116.37296');
  await answer(2);
  expect(screen.getByText('暂无数据...')).toBeOnTheScreen();
  expect(screen.queryByText('选择')).toBeNull();
  // An empty answer also clears the highlighted place, so nothing stale can be chosen.
  expect(useLocation.getState().locationInfo).toEqual({});
});

test('a failed search says so, and the one that has failed can be repeated', async () => {
  const { searches } = await open();
  // Each failure is followed by one repeat: search 0 comes back as 1, and search 2 as 3 with the
  // same words.
  const fail = async (search: number) => {
    waiting[search]?.({ code: 500, message: '服务繁忙' });
    await settle();
    expect(screen.getByText('暂无数据...')).toBeOnTheScreen();
    await press('重新加载');
  };
  await fail(0);
  await answer(1, place('A'));
  expect(screen.getByText('地点A')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByPlaceholderText('搜索'), '加油');
  await settle(500);
  await fail(2);
  const centre = '39.91095,116.37296';
  expect(searches()).toEqual([centre, centre, '加油 021', '加油 021']);
});

test('the map moves to a place that is pressed in the list or on the map', async () => {
  await open();
  await answer(0, place('A'), place('B', '121.5,31.5'), place('C', '121.6,31.6'));
  fireEvent.press(screen.getByText('地点B'));
  // C follows B within the 200 ms of the debounce, so the camera flies once, to C.
  await press('地点C', 200);
  expect(mockMoveCamera.mock.calls).toEqual([
    [{ target: { longitude: 121.6, latitude: 31.6 }, zoom: 18 }, 1000],
  ]);
  expect(useLocation.getState().locationInfo.id).toBe('C');
  // Answers the search that the move to C set off, which makes the pressed points below searches 2
  // and 3.
  await answer(1, place('C', '121.6,31.6'));

  const pressTower = () => {
    mockMap.onPressPoi({ id: 'p', name: '塔', position: here });
    return settle();
  };
  await pressTower();
  // Nothing was found at the tower: the camera stays and the list keeps C.
  await answer(2);
  await settle(200);
  expect(mockMoveCamera).toHaveBeenCalledTimes(1);
  expect(screen.getByText('地点C')).toBeOnTheScreen();
  await pressTower();
  await answer(3, place('塔', '121.4,31.2'));
  // Waits out the debounce, which a pressed point passes through just like a pressed row.
  await settle(200);
  expect(mockMoveCamera).toHaveBeenLastCalledWith({ target: here, zoom: 18 }, 1000);
});

test('who leaves without a choice finds the place that was chosen before, also when an answer comes late', async () => {
  const before = { locationInfo: place('A'), selectedLocation: { longitude: 121.48, latitude: 31.24 } };
  // Set before opening, as the picker remembers the place that it finds when it mounts.
  useLocation.setState(before);
  await open();
  // This answer highlights B in the store, which is what leaving has to undo.
  await answer(0, place('B'));
  // Starts search 1, which is still open when the picker closes; its answer must not overwrite the
  // restored place.
  act(() => mockMap.onCameraIdle(here));
  await settle();
  fireEvent.press(screen.getByLabelText('关闭'));
  await answer(1, place('C'));
  expect(routes().map(({ name }) => name)).toEqual(['Main', 'WebView']);
  expect(useLocation.getState()).toMatchObject(before);
});

test('a choice for a web page goes to the page that asked, which stays as it is', async () => {
  await open({ isSelectMap: true, url: '/visit?id=5' });
  await answer(0, place('A'));
  await press('选择');
  const { name, address, location: at } = place('A');
  // The answer is merged into the open page's params: `url` and `id` keep their values, and the
  // `url` given to the picker is not used.
  expect(routes().map(({ name, params }) => [name, params])).toEqual([
    ['Main', undefined],
    ['WebView', { url: '/visit', id: 5, isSelectMapFinish: true, mapInfo: { name, address, location: at } }],
  ]);
  // A choice for a web page lands in `location`; `selectedLocation` stays null, as it is set for
  // choices made within the app.
  const { location: sent, selectedLocation } = useLocation.getState();
  expect(sent).toEqual({ longitude: 121.48, latitude: 31.24 });
  expect(selectedLocation).toBeNull();
});
