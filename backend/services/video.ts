/** The cameras of the shops, and the record of who watches them. */
import { ownShops } from '../organisations';
import { camerasOf, storeIdOf } from '../samples/cameras';
import { type Organisation, organisations } from '../samples/shops';
import type { SampleUser } from '../samples/users';
import { body, give, originOf, query, Refusal, service } from '../service';
import { beatSession, openSession, reportOperation } from '../videoSessions';

export const routes = service();

/**
 * Builds the tree from the root down: organisations carry dataType 1 and shops dataType 2. As
 * their ids can coincide, a client needs both fields to tell nodes apart.
 */
const treeOf = (user: SampleUser) => {
  // Ids follow the position in the user's own list, starting at 11, so the same shop can have
  // another id for another user. The shopId is what stays the same.
  const own = ownShops(user).map((shop, index) => ({ ...shop, id: index + 11 }));
  // Calls itself for the children; the empty default ends the descent at an organisation that has
  // none. The user's shops hang under the organisation whose id is their groupId, and an
  // organisation without any of them stays in the tree with an empty shopInfos.
  const node = ({ id, name, headNickname, children = [] }: Organisation): object => ({
    dataType: 1,
    id,
    name,
    headNickname,
    children: children.map(node),
    shopInfos: own
      .filter(({ groupId }) => groupId === id)
      // Shops and organisations are counted apart, so that some of their ids coincide.
      .map(({ id: ownId, shopId, shopName }) => ({
        dataType: 2,
        id: ownId,
        shopId,
        shopName,
        hikvisionStoreId: storeIdOf(shopId),
      })),
  });
  return { dataType: 1, id: 0, name: '全国', children: organisations.map(node) };
};

routes.get('/qv-api/common/principal-tree-for-app', (c) => give(c, treeOf(c.get('user'))));

routes.get('/zk-api/pvx/getShopDetail', (c) => {
  const { shopId } = query(c, 'shopId');
  // Searches the user's own shops only, so a shop of somebody else is refused with the same
  // message as one that doesn't exist.
  const shop = ownShops(c.get('user')).find((each) => each.shopId === shopId);
  if (!shop) throw new Refusal('门店不存在');
  return give(c, { shopId, shopName: shop.shopName, hikvisionStoreId: storeIdOf(shopId) });
});

routes.post('/zk-api/pvx/shop/getCameraList', async (c) => {
  const { hikvisionStoreId, pageSize } = await body<{ hikvisionStoreId: string; pageSize: number }>(
    c,
    'hikvisionStoreId',
    'pageSize',
  );
  const all = camerasOf(hikvisionStoreId);
  // Only the first pageSize cameras are returned, while total counts them all: 5 cameras and a
  // pageSize of 3 give 3 rows and a total of 5.
  const result = all.slice(0, pageSize).map((camera) => ({
    ...camera,
    // A new address with every answer, as the camera platform signs them.
    channelPicUrl: `${originOf(c)}/camera-snapshot/${encodeURIComponent(camera.channelName)}.svg?signed=${Date.now()}`,
  }));
  return give(c, { result, total: all.length });
});

routes.get('/camera-snapshot/:name', (c) => {
  const name = c.req.param('name').replace('.svg', '').replace(/[<&]/g, '');
  // The colour is derived from the name, so a camera keeps its colour although its address
  // changes. "AB" gives 65 + 66 = 131; the remainder keeps longer names within the 360 degrees of
  // a hue.
  const hue = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 360;
  return c.body(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 90"><rect width="160" height="90" fill="hsl(${hue} 25% 40%)"/><path d="M0 62h160v28H0z" fill="hsl(${hue} 20% 28%)"/><rect x="28" y="36" width="52" height="34" rx="3" fill="hsl(${hue} 15% 62%)"/><circle cx="118" cy="48" r="9" fill="hsl(${hue} 15% 70%)"/></svg>`,
    200,
    { 'Content-Type': 'image/svg+xml' },
  );
});

routes.post('/qv-api/hikvision/ym/getVideoAuth', (c) =>
  give(c, { appKey: 'sample-key', token: `sample-token-${c.get('user').id}` }),
);

// Starts the record of a viewing under the user's nickname. The heartbeat and operation calls
// below refer to it by sessionId.
routes.post('/qv-api/common/video-browsing/sessions/create', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  return give(c, openSession(shopId, c.get('user').nickName));
});

routes.post('/qv-api/common/video-browsing/sessions/heartbeat', async (c) => {
  const { sessionId } = await body<{ sessionId: string }>(c, 'sessionId');
  // Passes on whatever beatSession returns, so a client learns the state of its session from the
  // answer and not from a refusal.
  return give(c, beatSession(sessionId));
});

routes.post('/qv-api/common/video-browsing/sessions/operation', async (c) => {
  const operation = await body<{ sessionId: string; operationType: string; operatedAt: string }>(
    c,
    'sessionId',
    'operationType',
    'operatedAt',
  );
  // Unlike the heartbeat, an operation that can't be recorded is refused with an error.
  if (!reportOperation(operation)) throw new Refusal('会话已失效');
  return give(c, true);
});
