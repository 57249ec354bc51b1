/*
 * Keeps a fixed list of message cards and tells users which of them they have not read yet. The
 * same two routes are registered for the corp and the shop side. Marking a card as read puts its
 * id in the user's set, and the unread list leaves out what that set holds. Both sides share this
 * state, so a card read on one is gone from the other.
 */
import { body, give, service } from '../service';

export const routes = service();

interface Card {
  id: number;
  type: string;
  /** Cards to a shop name it. */
  shopId?: string;
  content: string;
  externalId: number;
}

const cards: Card[] = [
  {
    id: 1,
    type: 'PATROL_TASK_REPORT_FIRST_REVIEW_NO_QUANTITY',
    content: '上海南京东路店 到店巡检 第一点评不合格 2 项',
    externalId: 7101,
  },
  {
    id: 2,
    type: 'PATROL_TASK_REPORT_SECOND_REVIEW_NO_QUANTITY',
    content: '上海徐家汇店 食安线下稽核 第二点评不合格 1 项，请联系巡检人核对检查项与照片',
    externalId: 7102,
  },
  {
    id: 3,
    type: 'SELF_TASK_REPORT_SECOND_REVIEW_NO_QUANTITY',
    content: '上海南京东路店 开市自检 第二点评与第一点评不一致',
    externalId: 7103,
  },
  {
    id: 4,
    type: 'SELF_TASK_REPORT_FIRST_REVIEW_NO_QUANTITY',
    shopId: '1001',
    content: '开市自检 点评不合格 1 项',
    externalId: 7104,
  },
  {
    id: 5,
    type: 'SELF_TASK_REPORT_FIRST_REVIEW_NO_QUANTITY',
    shopId: '1001',
    content: '闭市自检 点评不合格 3 项',
    externalId: 7105,
  },
];

/**
 * User id to the ids of the cards that user has read. No entry means nothing read; the state lives
 * in memory and ends with the process.
 */
const readBy = new Map<number, Set<number>>();

for (const side of ['corp', 'shop']) {
  routes.post(`/qv-api/${side}/message-card/unread-list`, async (c) => {
    const { types, shopId } = await body<{ types: string[]; shopId?: string }>(c, 'types');
    const read = readBy.get(c.get('user').id);
    // The shop is compared strictly: without a shopId cards 1 to 3 can match, with '1001' cards 4
    // and 5.
    return give(
      c,
      cards.filter((card) => types.includes(card.type) && !read?.has(card.id) && card.shopId === shopId),
    );
  });

  routes.post(`/qv-api/${side}/message-card/read/:id`, (c) => {
    const { id } = c.get('user');
    // The path parameter is text while card ids are numbers, so without Number the set would hold
    // '4' and never match card 4.
    readBy.set(id, (readBy.get(id) ?? new Set()).add(Number(c.req.param('id'))));
    return give(c);
  });
}
