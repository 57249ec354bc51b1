/*
 * Answers the choices offered by list filters from the shared shop and staff data, changing
 * nothing. Shops are narrowed to those of the user, while both people routes return the whole
 * staff.
 */
import { ownShops } from '../organisations';
import { storeIdOf } from '../samples/cameras';
import { body, give, service } from '../service';
import { staff } from '../staff';

export const routes = service();

/** What the filters of lists offer: shops and people. */

routes.post('/zk-api/pvx/shop/getShopList', async (c) => {
  const { fightGroupId, bindCameraStatus } = await body<{
    groupType: number;
    fightGroupId?: number | null;
    bindCameraStatus?: number;
  }>(c, 'groupType');
  // Status 1 keeps the shops that have a camera store id; another value, or none, keeps them all.
  const found = ownShops(c.get('user'), fightGroupId).filter(
    ({ shopId }) => bindCameraStatus !== 1 || storeIdOf(shopId),
  );
  return give(
    c,
    found.map(({ shopId, shopName }) => ({ shopId, shopName, hikvisionStoreId: storeIdOf(shopId) })),
  );
});

routes.post('/zk-api/pvx/user/role/getUserInfoList', async (c) => {
  await body<{ bizType: number }>(c, 'bizType');
  return give(
    c,
    staff.map(({ id, nickName, mobile }) => ({ userId: id, nickName, phone: mobile })),
  );
});

// Same people as above, but the key is `nickname` instead of `nickName`.
routes.post('/zk-api/pvx/user/getInspectionPersonneldetails', async (c) => {
  await body<{ bizType: number }>(c, 'bizType');
  return give(
    c,
    staff.map(({ id, nickName, mobile }) => ({ userId: id, nickname: nickName, phone: mobile })),
  );
});
