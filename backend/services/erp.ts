/** The goods management: a web application of its own with its own service. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { give, Refusal, service } from '../service';

export const routes = service();

routes.get('/erp/api/erp/query/h5/version', (c) => give(c, '2.1'));

const goods = [
  { productName: '原味鸡', productExpirationDateNum: -1 },
  { productName: '薯条（细）', productExpirationDateNum: 1 },
  { productName: '生菜丝', productExpirationDateNum: 2 },
];

routes.post('/erp/api/erp/electronic-standing-book/mini/home/product/info', (c) => {
  const shopId = c.req.header('shop-id');
  // Nobody has let the staff of this shop into the goods management yet.
  if (shopId === '1003') return c.json({ code: 403, msg: '无权限' });
  if (!shopId) throw new Refusal('参数异常:缺少门店');
  const hasGoods = shopId === '1001';
  return give(c, { recentItemNum: hasGoods ? 5 : 0, generalItem: hasGoods ? goods : [] });
});

const page = readFileSync(join(import.meta.dirname, '../pages/erp.html'), 'utf8');
routes.get('/erp/h5/*', (c) => c.html(page));
