/*
 * Answers lookups about disinfection companies, the shops they serve, and the choices and
 * worksheets for disinfection. The answers are built from sample data and fixed tables, and
 * nothing is changed. The worksheet route answers for one plan type and hands other calls to the
 * next matching handler.
 */
import { findCompany } from '../disinfection/tasks';
import { companies } from '../samples/disinfectionCompanies';
import { sheets } from '../samples/disinfectionSheets';
import { emptyShops, shops } from '../samples/shops';
import { body, give, originOf, query, Refusal, service } from '../service';

export const routes = service();

routes.get('/qv-api/common/disinfection/company/list/simple', (c) => {
  const { enable, filterNoEmployee } = c.req.query();
  // Query values are text, so only the exact word `true` turns a filter on; a missing value leaves
  // it off.
  const found = companies.filter(
    ({ status, staffIds }) =>
      (enable !== 'true' || status !== 'PAUSE') && (filterNoEmployee !== 'true' || staffIds.length),
  );
  return give(
    c,
    found.map(({ id, name }) => ({ id, name })),
  );
});

routes.get('/qv-api/common/disinfection/company/detail', (c) => {
  const { urlList, ...company } = findCompany(query(c, 'id').id);
  return give(c, { ...company, urlList: urlList.map((path) => originOf(c) + path) });
});

routes.get('/qv-api/common/disinfection/company/service-scope', (c) => {
  const { groups, shopIds } = findCompany(query(c, 'id').id);
  // Both shop lists are searched because a company's ids may point into either; an id found in
  // neither is left out.
  const served = [...shops, ...emptyShops].filter(({ shopId }) => shopIds.includes(shopId));
  return give(c, {
    groupList: groups,
    shopList: served.map(({ shopId, shopName }) => ({ id: shopId, name: shopName })),
  });
});

routes.get('/qv-api/common/disinfection/config/suspend-reason', (c) =>
  give(c, ['门店停业', '门店拒绝配合', '天气原因', '其他']),
);

const configuration: Record<string, string[]> = {
  EXIGENCY_DISINFECTION_POSITIVE_SITUATION: ['发现蟑螂活体', '发现老鼠活体', '发现鼠迹', '发现飞虫聚集'],
};

routes.get('/qv-api/common/disinfection/config/find-by-key/:key', (c) => {
  const key = c.req.param('key');
  const value = configuration[key];
  if (!value) throw new Refusal('配置不存在');
  // The value goes out as JSON text inside the JSON answer, so the reader has to parse it again.
  return give(c, { key, value: JSON.stringify(value) });
});

/** The worksheets of other plans are another service's. */
routes.post('/qv-api/corp/worksheet/effective/list/simple', async (c, next) => {
  // Hono keeps the body it has read, so the next handler can read it again. A call without
  // `planType` is refused here and goes no further.
  const { planType } = await body<{ planType: string }>(c, 'planType');
  if (planType !== 'DISINFECTION') return next();
  const rows = sheets.map(({ worksheetId: id, worksheetName: sheetName }) => ({ id, sheetName }));
  return give(c, rows, 'data');
});
