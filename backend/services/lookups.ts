import { emptyShops, type Organisation, organisations, shops } from '../samples/shops';
import { body, give, service } from '../service';
import { staff } from '../staff';

export const routes = service();

/** What the filters of lists offer: shops and people. */

const within = (id: number, nodes = organisations): number[] => {
  const all = (node: Organisation): number[] => [node.id, ...(node.children ?? []).flatMap(all)];
  return nodes.flatMap((node) => (node.id === id ? all(node) : within(id, node.children ?? [])));
};

routes.post('/zk-api/pvx/shop/getShopList', async (c) => {
  const { fightGroupId } = await body<{ groupType: number; fightGroupId?: number | null }>(c, 'groupType');
  const groups = fightGroupId ? within(fightGroupId) : undefined;
  const { shopIds } = c.get('user');
  const own = new Set(shopIds);
  const found = [...shops, ...emptyShops].filter(
    ({ shopId, groupId }) => own.has(shopId) && (!groups || groups.includes(groupId)),
  );
  return give(
    c,
    found.map(({ shopId, shopName }) => ({ shopId, shopName })),
  );
});

routes.post('/zk-api/pvx/user/role/getUserInfoList', async (c) => {
  await body<{ bizType: number }>(c, 'bizType');
  return give(
    c,
    staff.map(({ id, nickName, mobile }) => ({ userId: id, nickName, phone: mobile })),
  );
});

routes.post('/zk-api/pvx/user/getInspectionPersonneldetails', async (c) => {
  await body<{ bizType: number }>(c, 'bizType');
  return give(
    c,
    staff.map(({ id, nickName, mobile }) => ({ userId: id, nickname: nickName, phone: mobile })),
  );
});
