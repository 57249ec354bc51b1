/*
 * Checks the usage reports as the log service receives them: `playServices` answers the requests
 * and collects them in `sent`, where the tests read path, headers and body. User and role come
 * from the `useAuth` store, which both tests share, so the second one puts its initial state back
 * first.
 */
import { device } from '@/platform/device';
import { playServices } from '../../jest/services';
import { report } from './report';
import { useAuth } from './stores/useAuth';
import { startAppReport } from './useClientReport';

test('reports name pages by their titles and share the id of the run', async () => {
  const sent = playServices(() => ({}));
  await report({ type: 'page', page: 'TaskDetail', prePage: '' });
  // `report` reads the store at each call, so the first report has no user and the next one has
  // user 7.
  useAuth.setState({ user: { shUserId: 7 }, currentRole: { roleId: 1, roleName: '店长' }, token: 't' });
  await report({ type: 'ability', page: 'Collage', abilityButton: '学习' });
  const [first, second] = sent.map(({ body }) => body as Record<string, unknown>);
  expect(first).toEqual({
    type: 'page',
    page: '任务详情',
    prePage: '',
    system: 'Zumi运营通',
    requestTime: expect.stringMatching(/^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/),
    requestIdentifying: expect.stringMatching(/^[a-z0-9]{10}$/),
  });
  expect(second).toMatchObject({ page: '数据|学院', abilityButton: '学习', userId: 7, roleName: '店长' });
  expect(second?.requestIdentifying).toBe(first?.requestIdentifying);
  expect(sent[1]?.path).toBe('/log/report');
  expect(sent[1]?.headers.get('Authorization')).toBeNull();
});

test('the start report tells the facts of the phone, and none is sent without them', async () => {
  const sent = playServices(() => ({}));
  useAuth.setState(useAuth.getInitialState(), true);
  await startAppReport();
  jest.spyOn(device, 'readFacts').mockRejectedValueOnce(new Error('no facts'));
  await startAppReport();
  await report({ type: 'page' });
  // Three calls, two requests: the start report without facts sends nothing and does not reject
  // either.
  expect(sent).toHaveLength(2);
  const body = sent[0]?.body as { page: string; abilityButton: string; ext: string };
  expect(body).toMatchObject({ type: 'ability', page: 'start', abilityButton: 'initial' });
  // The order of the names counts, and JSON text holds no undefined values, so each of these facts
  // needs a value.
  expect(Object.keys(JSON.parse(body.ext))).toEqual(
    'shopId shopName manufacturer brand deviceId deviceName systemName systemVersion applicationId applicationName applicationVersion productName'.split(
      ' ',
    ),
  );
});
