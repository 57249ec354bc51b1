/*
 * Serves a shop's self-checks: showing a task with its worksheets, saving answers and expiry
 * times, and submitting or withdrawing worksheets and whole tasks. The handlers look up the task,
 * item or product for the signed-in user and then change the found object in place, so the next
 * detail request shows the change. Three nested builders, for worksheet, item and product, shape
 * the detail and turn stored image ids into file data. Earlier remarks are kept apart from the
 * answers and offered again when an item is filled in.
 */
import type { Context } from 'hono';
import { fileOf } from '../files';
import { shops } from '../samples/shops';
import { standards } from '../samples/standards';
import {
  type Answer,
  type CheckItem,
  closingTime,
  deadlineOf,
  expiryStatus,
  findOpenItem,
  findOpenProduct,
  findTask,
  type Product,
  type SelfTask,
  statusOf,
  submitTask,
  submitWorksheet,
  type Worksheet,
  withdrawWorksheet,
} from '../selfTasks';
import { body, give, originOf, query, Refusal, service } from '../service';

export const routes = service();

/** Earlier texts for each check item, the newest first. */
const remarks = new Map<string, string[]>();

/**
 * The stored answer and the sample flag are taken out of the item and sent in another form. An
 * item without an answer gets null as its content, not an empty object.
 */
const itemOf = (c: Context, { answer, hasSample, ...item }: CheckItem) => ({
  ...item,
  sampleImageUrls: hasSample ? [{ url: `${originOf(c)}/samples/fryer.svg` }] : [],
  shopCheckContent: answer ? { ...answer, images: answer.images.map((id) => fileOf(c, id)) } : null,
});

/**
 * A status that was set by hand wins. Otherwise it follows from the times: none gives NOT_FILLED,
 * one or more FILLED. The list of times is sent as null when it is empty, and the state of each
 * time is worked out anew on every call.
 */
const productOf = (c: Context, { expirationTimes, status, ...product }: Product) => ({
  ...product,
  status: status ?? (expirationTimes.length ? 'FILLED' : 'NOT_FILLED'),
  expirationTimes: expirationTimes.length
    ? expirationTimes.map(({ instant, imageId }) => ({
        instant,
        status: expiryStatus(instant),
        imageId,
        imageUrl: imageId && fileOf(c, imageId).url,
      }))
    : null,
});

/**
 * The task is needed beside the worksheet because the deadline is derived from both.
 */
const worksheetOf = (c: Context, task: SelfTask, { categories, ...worksheet }: Worksheet) => ({
  ...worksheet,
  taskWorksheetId: worksheet.worksheetId,
  status: worksheet.submitted ? 'SUBMITTED' : 'UN_SUBMITTED',
  taskDeadline: deadlineOf(task, worksheet),
  categories: categories.map(({ name, items, products }) => ({
    name,
    items: items.map((item) => itemOf(c, item)),
    validityDtos: products.map((product) => productOf(c, product)),
  })),
});

routes.get('/qv-api/shop/self-task/detail', (c) => {
  const task = findTask(c.get('user'), query(c, 'taskId').taskId);
  // Worksheets and the submitted mark are held back from the spread: the first are sent in built
  // form, the second is expressed by taskStatus.
  const { worksheets, submitted, ...facts } = task;
  return give(c, {
    ...facts,
    shopName: shops.find(({ shopId }) => shopId === task.shopId)?.shopName,
    taskStatus: statusOf(task),
    worksheets: worksheets.map((worksheet) => worksheetOf(c, task, worksheet)),
  });
});

routes.post('/qv-api/shop/self-task/item/upload', async (c) => {
  const { itemId, submitData } = await body<{ itemId: number; submitData: Answer }>(
    c,
    'itemId',
    'submitData',
  );
  const item = findOpenItem(c.get('user'), itemId);
  // Called for its check alone, as the result is dropped. It stands before the assignment, so an
  // id it throws on leaves the earlier answer in place.
  for (const id of submitData.images) fileOf(c, id);
  item.answer = submitData;
  const { text } = submitData;
  // An empty text saves the answer but adds nothing to the history.
  if (text) {
    const earlier = remarks.get(item.worksheetItemId) ?? [];
    // A repeated text moves to the front instead of appearing twice: ['a', 'b'] and a new 'b' give
    // ['b', 'a']. After six texts the oldest falls out.
    remarks.set(item.worksheetItemId, [text, ...earlier.filter((each) => each !== text)].slice(0, 6));
  }
  return give(c, true);
});

routes.post('/qv-api/shop/self-task/item/remark-fill-history', async (c) => {
  const asked = await body<{ worksheetItemId: string; shopId: string }>(c, 'worksheetItemId', 'shopId');
  return give(c, remarks.get(asked.worksheetItemId) ?? []);
});

/**
 * Both functions take a task and a worksheet id, so one handler can serve the two paths. A
 * function added here must have the same parameters.
 */
const worksheetCalls = {
  '/qv-api/shop/self-task/worksheet/submit': submitWorksheet,
  '/qv-api/shop/self-task/worksheet/revocation-submit': withdrawWorksheet,
};
for (const [path, change] of Object.entries(worksheetCalls)) {
  routes.post(path, async (c) => {
    const asked = await body<{ taskId: number; worksheetId: number }>(c, 'taskId', 'worksheetId');
    change(findTask(c.get('user'), asked.taskId), asked.worksheetId);
    return give(c, true);
  });
}

routes.post('/qv-api/shop/self-task/submit', async (c) => {
  const user = c.get('user');
  submitTask(findTask(user, (await body<{ data: number }>(c, 'data')).data), user);
  return give(c, true);
});

routes.post('/qv-api/shop/self-task/validity/upload', async (c) => {
  const record = await body<{ instant: string; itemId: number; imageId?: string }>(c, 'instant', 'itemId');
  // Checked before anything is stored, since productOf later derives a state from the stored
  // instant.
  if (Number.isNaN(Date.parse(record.instant))) throw new Refusal('参数异常:效期不是时间');
  const product = findOpenProduct(c.get('user'), record.itemId);
  if (record.imageId) fileOf(c, record.imageId);
  // Times add up; an earlier one is not replaced.
  product.expirationTimes.push({ instant: record.instant, imageId: record.imageId });
  // Drops a status set by hand, so that productOf derives it from the times again. Without this
  // the product would keep showing the old status although a time was just recorded.
  product.status = undefined;
  return give(c, true);
});

routes.post('/qv-api/shop/self-task/validity/update-status', async (c) => {
  const { itemId, status } = await body<{ itemId: number; status: string }>(c, 'itemId');
  // An empty or missing status clears the one set by hand, and the product falls back to FILLED or
  // NOT_FILLED.
  findOpenProduct(c.get('user'), itemId).status = status || undefined;
  return give(c, true);
});

routes.get('/qv-api/shop/self-task/validity/:itemId', (c) =>
  give(c, productOf(c, findOpenProduct(c.get('user'), c.req.param('itemId')))),
);

routes.post('/qv-api/common/shop/shopTime/:shopId', (c) => give(c, { lastTime: closingTime }));

routes.get('/qv-api/common/sop/:sopId/per/content', (c) => {
  // An unknown id gives undefined, which the next line turns into a refusal before the fields are
  // read.
  const standard = standards[c.req.param('sopId')];
  if (!standard) throw new Refusal('标准不存在');
  const { path, fileType, fileName } = standard;
  const url = originOf(c) + path;
  // The file's address is sent for every type, but the list of images is filled for 'IMG' alone.
  return give(c, {
    content: { fileType, fileName, fileUrl: url, imageUrls: fileType === 'IMG' ? [url] : [] },
  });
});
