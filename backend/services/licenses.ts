/*
 * Serves the licenses of a shop, takes new ones in for auditing, and reads license photos.
 * Requests about a single shop go through `recordOf`, which checks access and finds the record in
 * the shared `licenses`. A submission replaces that record, which changes what the alert, status
 * and detail routes answer from then on. The photo routes stand apart: they touch no record and
 * answer from the name of an uploaded file.
 */
import type { Context } from 'hono';
import { findFile } from '../files';
import { type LicenseRecord, licenses, type ShopLicense } from '../samples/licenses';
import { shops } from '../samples/shops';
import type { SampleUser } from '../samples/users';
import { body, give, originOf, query, Refusal, service } from '../service';
import { holdsCode } from '../staff';

export const routes = service();

/**
 * Stands in for shops without a record: nothing to warn of and nothing to show. It is shared
 * between them, so it must not be changed in place.
 */
const empty: LicenseRecord = { alerts: [], license: null, status: 'PASS' };

const recordOf = (user: SampleUser, shopId: string) => {
  if (!user.shopIds.includes(shopId)) throw new Refusal('无权查看该门店');
  return licenses[shopId] ?? empty;
};

/** The same record with whole addresses. */
const withAddresses = (c: Context, group?: Record<string, unknown>) =>
  group &&
  Object.fromEntries(
    Object.entries(group).map(([name, value]) => [
      name,
      typeof value === 'string' && value.startsWith('/') ? originOf(c) + value : value,
    ]),
  );

routes.get('/qv-api/shop/license/alerts', (c) =>
  give(c, recordOf(c.get('user'), query(c, 'shopId').shopId).alerts),
);

routes.get('/qv-api/shop/license', (c) => {
  const { license } = recordOf(c.get('user'), query(c, 'shopId').shopId);
  // A shop without licenses answers null here instead of an object with three empty groups.
  return give(
    c,
    license && {
      businessLicense: withAddresses(c, license.businessLicense),
      foodBusinessLicense: withAddresses(c, license.foodBusinessLicense),
      legalPersonInfo: withAddresses(c, license.legalPersonInfo),
    },
  );
});

routes.post('/qv-api/shop/license/status', (c) =>
  give(c, recordOf(c.get('user'), query(c, 'shopId').shopId).status),
);

routes.post('/qv-api/shop/license/submit', async (c) => {
  const { shopId, ...license } = await body<ShopLicense & { shopId: string }>(
    c,
    'shopId',
    'businessLicense',
    'foodBusinessLicense',
    'legalPersonInfo',
  );
  const user = c.get('user');
  // `recordOf` also refuses shops that are not the user's, so access is checked before the status
  // and the right to edit.
  if (recordOf(user, shopId).status === 'AUDITING') throw new Refusal('资质证照审核中，请勿重复提交');
  if (!holdsCode(user, 'me$idcard$edit')) throw new Refusal('无权修改证照');
  // The alerts go with the old record, so the shop leaves the expired list at once, and the new
  // status blocks another submission.
  licenses[shopId] = { alerts: [], license, status: 'AUDITING' };
  return give(c, true);
});

routes.get('/qv-api/corp/shop-license/expired-alert', (c) =>
  give(
    c,
    shops
      .filter(({ shopId }) => c.get('user').shopIds.includes(shopId) && licenses[shopId]?.alerts.length)
      .map(({ shopId, shopName }) => ({ shopId, shopName })),
  ),
);

/**
 * What a photo says. Its name decides: one with "长期" never ends, one with "空白" says nothing, and one with
 * "模糊" is refused.
 */
const read = (c: Context, validToDate: string, fields: Record<string, string>) => {
  // The file id is the part of the address after `/files/`: `/files/abc/photo.jpg` gives `abc`.
  const [, id = ''] = /\/files\/([^/]+)\//.exec(query(c, 'data').data) ?? [];
  const name = findFile(id)?.originName;
  // The order of the tests matters: a name with both "模糊" and "空白" is refused, and "长期" counts
  // only when neither of them is present.
  if (!name || name.includes('模糊')) throw new Refusal('图片无法识别，请重新拍摄');
  if (name.includes('空白')) return give(c, { data: null });
  return give(c, { data: { ...fields, validToDate: name.includes('长期') ? '29991231' : validToDate } });
};

routes.post('/qv-api/common/ocr/business-license', (c) =>
  read(c, '2046年3月1日', {
    companyName: '新示例餐饮管理有限公司',
    creditCode: '91310000MA1FL1111Y',
    companyType: '有限责任公司(自然人投资或控股)',
    businessAddress: '上海市黄浦区南京东路200号',
    RegistrationDate: '2016年3月2日',
  }),
);

routes.post('/qv-api/common/ocr/food-health-license', (c) =>
  read(c, '20310531', { licenceNumber: 'JY23101011111111', issueDate: '2026-06-01' }),
);
