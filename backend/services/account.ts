/*
 * Answers how a shop is rated and handles the feedback form. The rating joins a fixed level with
 * the score of the first diagnosis found for the shop. Feedback is checked for its fields and not
 * stored.
 */
import { diagnosesOf } from '../diagnosis/diagnoses';
import { body, give, query, service } from '../service';

export const routes = service();

/** Last month's result of each shop; one is too new to have any. */
const levels: Record<string, string | undefined> = {
  1001: '传奇王者门店',
  1002: '至尊星耀门店',
  1003: '尊贵铂金门店',
  1004: '秩序白银门店',
  1005: '倔强青铜门店',
  1007: '尊贵铂金门店',
  1008: '秩序白银门店',
};

routes.post('/qv-api/common/datasource/franchisees-level/shop-franchisee-level', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c);
  const shopLevel = levels[shopId];
  const [latest] = diagnosesOf('qv-api', [shopId], {});
  // A shop outside the table goes out without `result`, because JSON drops undefined members; one
  // with a level but no diagnosis lacks only `shopScore`.
  return give(c, shopLevel && { shopLevel, shopScore: latest?.score });
});

const dictionaries: Record<string, string[] | undefined> = {
  feedback_module: ['自检任务', '巡检任务', '整改任务', '证照管理', '设备报修', '视频监控', '其他'],
};

routes.get('/qv-api/common/attribute/dict/findByGroup', (c) => {
  const entries = dictionaries[query(c, 'group').group] ?? [];
  // Codes follow the position, from M1 for the first entry to M7 for the seventh, so reordering
  // entries changes their codes.
  return give(
    c,
    entries.map((attributeContent, index) => ({ attributeCode: `M${index + 1}`, attributeContent })),
  );
});

routes.post('/qv-api/user/feedback/submit', async (c) => {
  await body<Record<'type' | 'moduleType' | 'content', string>>(c, 'type', 'moduleType', 'content');
  return give(c, true);
});
