/*
 * Runs the four loading hooks together in one component and checks what they leave in their
 * stores. The login starts the first round of requests, and a return to the foreground starts
 * another. Answers are looked up by path at the time of each request, so the test can change them
 * between the rounds.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { host as appState } from '@/platform/appState/index.web';
import { playServices } from '../../../jest/services';
import { ApiProvider } from '../ApiProvider';
import { useAuth } from '../stores/useAuth';
import { useGray } from '../stores/useGray';
import { _useOssToken } from '../stores/useOssToken';
import { useShopTreeStore } from '../stores/useShopTreeStore';
import { useSolidCheckInfo } from '../stores/useSolidCheckInfo';
import { useSystemConfigStore } from '../stores/useSystemConfigStore';
import { useGlobalConfig } from './useGlobalConfig';
import { useGlobalOssToken } from './useGlobalOssToken';
import { useGlobalShopTree } from './useGlobalShopTree';
import { useSolid } from './useSolid';

const token = {
  securityToken: 's',
  accessKeyId: 'a',
  accessKeySecret: 'b',
  expiration: '',
  bucket: '',
  prefix: '',
};

const answers: Record<string, unknown> = {};

// Fills the answers anew, which undoes what a test has changed in them.
beforeEach(() => {
  Object.assign(answers, {
    '/qv-api/common/getPictureUploadConfig': {
      blockPureColorSwitch: 'BLOCK_PURE_COLOR_SWITCH_ON',
      androidChromaticValue: '0.2',
      iosChromaticValue: '0.3',
    },
    '/qv-api/common/system/config/all': [
      { key: 'ALLOW_ALBUM', value: '0' },
      { key: 'GRAY_USER', value: '3,170,9' },
      { key: 'ALLOW_ALBUM', value: '1' },
    ],
    '/qv-api/common/shop/gray': { data: true },
    '/qv-api/common/sts': token,
    '/zk-api/pvx/shop/getGroupShopTree': [
      { id: 1, name: '华东', headNickname: '周敏', children: [{ id: 2, name: '上海', headNickname: '' }] },
    ],
  });
});

function Loaders() {
  useSolid();
  useGlobalConfig();
  useGlobalOssToken();
  useGlobalShopTree();
  return null;
}

const returnToForeground = () => act(() => appState.set('active'));

test('nothing is asked before a login, and everything again on each return to the foreground', async () => {
  const sent = playServices(({ path }) => ({ code: 200, result: answers[path] }));
  useAuth.getState().setCurrentShopInfo({ shopId: '5' });
  render(<Loaders />, { wrapper: ApiProvider });
  // A chosen shop and a return to the foreground are not enough: without a user nothing is sent.
  returnToForeground();
  expect(useShopTreeStore.getState().shopTree).toEqual([]);
  expect(sent).toEqual([]);

  act(() => useAuth.getState().signIn({ shUserId: 17 }));
  await waitFor(() => expect(useShopTreeStore.getState().shopTree).toHaveLength(1));
  await waitFor(() => expect(useGray.getState()).toMatchObject({ isGrayUser: true, isGrayShop: true }));
  // Numeric ids become texts, the head's nickname joins the label in brackets, and a leaf gets an
  // empty list of children.
  expect(useShopTreeStore.getState().shopTree).toEqual([
    { label: '华东（周敏）', value: '1', children: [{ label: '上海', value: '2', children: [] }] },
  ]);
  // ALLOW_ALBUM comes twice in the answer, and the later value, '1', wins.
  expect(useSystemConfigStore.getState().config).toEqual({ ALLOW_ALBUM: '1', GRAY_USER: '3,170,9' });
  expect(useSolidCheckInfo.getState()).toMatchObject({ blockPureColorSwitch: true, threshold: '0.2' });
  expect(_useOssToken.getState().data).toEqual(token);

  // Emptying the list here leaves only the requests of the second round for the checks below.
  const first = sent.splice(0).map(({ path }) => path);
  expect(new Set(first)).toEqual(new Set(Object.keys(answers)));
  answers['/qv-api/common/sts'] = { ...token, securityToken: '' };
  answers['/qv-api/common/system/config/all'] = [];
  act(() => appState.set('background'));
  expect(sent).toEqual([]);
  returnToForeground();
  // With no entries there is no GRAY_USER, so the flag falls to false, which also shows that the
  // second configuration has arrived.
  await waitFor(() => expect(useGray.getState().isGrayUser).toBe(false));
  expect(sent.map(({ path }) => path).sort()).toEqual([...first].sort());
  // The changed answer has not replaced the token kept from the first round.
  expect(_useOssToken.getState().data).toEqual(token);
});
