/*
 * Takes files from the phone and hands them out again. A client first fetches credentials, then
 * puts the bytes into storage, and then registers the object by key and bucket, which gives it a
 * record with an address under /files. Watermark lines are only noted at registration; the picture
 * is stamped each time it is fetched, so the stored bytes stay as they were uploaded.
 */
import { playFault } from '../faults';
import { type FileNote, findFile, recordOf, registerFile } from '../files';
import { shops } from '../samples/shops';
import { body, give, originOf, service } from '../service';
import { shopTime } from '../shopTime';
import { stamp } from '../stamp';
import { findObject, issueCredentials, putObject } from '../storage';

export const routes = service();

export interface Photo extends FileNote {
  shopId?: string;
  latitude?: number;
  longitude?: number;
}

routes.get('/qv-api/common/sts', (c) => {
  // The prefix ties credentials to a kind of file and a user: "IMAGE" for user 7 becomes
  // "image/7/", and without a type it is "uploads/7/".
  const kind = c.req.query('fileBusinessType')?.toLowerCase() ?? 'uploads';
  const { account, id } = c.get('user');
  return give(c, issueCredentials(account, `${kind}/${id}/`));
});

/** What stands on a photo that was taken for a shop. */
export const shopMarks = ({ shopId, latitude, longitude }: Photo) => [
  shops.find((shop) => shop.shopId === String(shopId))?.shopName ?? '',
  ...(latitude === undefined ? [] : [`${latitude}, ${longitude}`]),
  shopTime(),
];

/**
 * Maps each registration path to the function that yields its watermark lines. An empty list means
 * the file is served unstamped.
 */
const registrations: Record<string, (photo: Photo, nickName: string) => string[]> = {
  '/qv-api/common/file/upload/image': () => [],
  '/qv-api/common/file/upload/image/watermark': (_, nickName) => [nickName, shopTime()],
  '/qv-api/common/file/upload/image/watermarkOfShop': shopMarks,
  '/qv-api/common/file/upload/video/watermark': () => [],
};
for (const [path, watermarkOf] of Object.entries(registrations)) {
  routes.post(path, async (c) => {
    const photo = await body<Photo>(c, 'key', 'bucket');
    return give(c, recordOf(registerFile(photo, watermarkOf(photo, c.get('user').nickName)), originOf(c)));
  });
}

routes.post('/qv-api/common/file/upload/image/watermark/internal', async (c) => {
  const photo = await body<FileNote>(c, 'key', 'bucket');
  const record = recordOf(registerFile(photo, ['仅供公司内部使用']), originOf(c));
  // The same object is registered twice, once with the mark and once without, so that the answer
  // carries an address for each.
  return give(c, { ...record, originUrl: recordOf(registerFile(photo), originOf(c)).url });
});

routes.post('/qv-api/common/record/userIllegalPicture/add', async (c) => {
  await body<{ operationType: string }>(c, 'operationType');
  return give(c, true);
});

// The pattern lets a key contain slashes, which the prefixes issued above do. The fault middleware
// runs before anything is stored.
routes.put('/storage/:bucket/:key{.+}', playFault, async (c) => {
  putObject(
    c.req.param(),
    { contentType: c.req.header('Content-Type') ?? '', bytes: await c.req.arrayBuffer() },
    {
      securityToken: c.req.header('Security-Token'),
      accessKeyId: c.req.header('Access-Key-Id'),
      accessKeySecret: c.req.header('Access-Key-Secret'),
    },
  );
  return c.body(null);
});

const still = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 120"><rect width="160" height="120" fill="#39424e"/><path d="M30 92l34-40 24 26 14-14 28 28z" fill="#55616f"/></svg>`;

routes.get('/files/:id/:name', (c) => {
  const file = findFile(c.req.param('id'));
  const object = file && findObject(file);
  if (!object) return c.notFound();
  // Any stored file answers to this name with the same placeholder picture, whatever its content.
  if (c.req.param('name') === 'still.svg') return c.body(still, 200, { 'Content-Type': 'image/svg+xml' });
  // The stamp is undefined for content that isn't a readable PNG or JPEG; such a file goes out as
  // it was stored.
  const stamped = file.watermark.length ? stamp(object.bytes, file.watermark) : undefined;
  return stamped
    ? c.body(stamped, 200, { 'Content-Type': 'image/svg+xml' })
    : c.body(object.bytes, 200, { 'Content-Type': object.contentType });
});
