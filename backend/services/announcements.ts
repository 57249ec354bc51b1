/*
 * Serves two feeds: announcements, whose read marks are kept per user in `opened`, and messages,
 * which carry their own `read` flag. The marks live in memory and are gone after a restart. The
 * list, the banner and the unread count go through `noticesOf`, so they agree on which
 * announcements a shop gets and which are read.
 */
import type { Context } from 'hono';
import { type Announcement, announcements, messagesOf } from '../samples/announcements';
import { body, give, pageOf, query, service } from '../service';

export const routes = service();

/** What each user has opened. */
const opened = new Map<number, Set<number>>();
const openedBy = (c: Context) => {
  const { id } = c.get('user');
  const ids = opened.get(id) ?? new Set<number>();
  // Stores the set even when it was just made; otherwise the first mark added to the returned set
  // would be lost.
  opened.set(id, ids);
  return ids;
};

const shown = (c: Context, { shopIds: _, wasRead, ...notice }: Announcement) => ({
  ...notice,
  read: wasRead || openedBy(c).has(notice.id),
});

/** The announcements to a shop, or to the whole brand without one. */
const noticesOf = (c: Context) => {
  const { shopId } = c.req.query();
  return announcements
    .filter(({ shopIds }) => !shopIds || !shopId || shopIds.includes(shopId))
    .map((notice) => shown(c, notice));
};

routes.get('/qv-api/announcement/user/query', (c) =>
  give(c, pageOf(noticesOf(c), query(c, 'pageNo', 'pageSize'))),
);

/** The newest three stand on the home. */
routes.get('/qv-api/announcement/banner/query', (c) => give(c, noticesOf(c).slice(0, 3)));

routes.get('/qv-api/announcement/unread/num', (c) =>
  give(c, { unreadTotal: noticesOf(c).filter(({ read }) => !read).length }),
);

routes.post('/qv-api/announcement/user/read/record', async (c) => {
  const { announcementId } = await body<{ announcementId: number }>(c, 'announcementId');
  // The set compares strictly, so an id sent as the text "7" has to become 7 to match `notice.id`.
  openedBy(c).add(Number(announcementId));
  return give(c);
});

routes.get('/qv-api/announcement/detail', (c) =>
  give(
    c,
    announcements.find(({ id }) => String(id) === query(c, 'id').id),
  ),
);

routes.get('/jx-api/common/message/user/list', (c) =>
  give(c, pageOf(messagesOf(c.get('user').id), query(c, 'pageNo', 'pageSize')).data),
);

routes.get('/jx-api/common/message/user/count', (c) =>
  give(c, messagesOf(c.get('user').id).filter(({ read }) => !read).length, 'data'),
);

routes.post('/jx-api/common/message/user/read', async (c) => {
  const { id } = await body<{ id: string }>(c, 'id');
  const message = messagesOf(c.get('user').id).find(({ randomId }) => randomId === id);
  // An unknown id changes nothing, and the call still succeeds.
  if (message) message.read = true;
  return give(c);
});
