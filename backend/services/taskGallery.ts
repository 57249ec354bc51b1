/*
 * Collects the pictures and videos that belong to a task and lists them again. Uploading registers
 * the stored object as a file and notes it in a shared in-memory list under its task; the GET
 * route filters that list.
 */
import { type RegisteredFile, recordOf, registerFile } from '../files';
import { body, give, originOf, query, service } from '../service';
import { type Photo, shopMarks } from './upload';

export const routes = service();

interface GalleryEntry {
  taskId: string;
  taskType: string;
  fromType?: number;
  file: RegisteredFile;
}

/**
 * Lives as long as the process and keeps the order of upload.
 */
const gallery: GalleryEntry[] = [];

for (const kind of ['picture', 'video']) {
  routes.post(`/qv-api/common/task/gallery/${kind}`, async (c) => {
    const photo = await body<Photo & { taskId: string; taskType: string; fromType?: number }>(
      c,
      'key',
      'bucket',
      'taskId',
      'taskType',
    );
    const { taskId, fromType, originName } = photo;
    // Stored in capitals and compared in capitals below, so the spelling of the type doesn't
    // matter.
    const taskType = photo.taskType.toUpperCase();
    const file = registerFile(photo, photo.shopId ? shopMarks(photo) : []);
    // A photo whose name says so plays one of a screen, which the app has to refuse.
    const screenPhoto = !!originName?.includes('翻拍');
    // A refused photo is still registered and answered with its record; it only stays out of the
    // gallery.
    if (!screenPhoto) gallery.push({ taskId: String(taskId), taskType, fromType, file });
    return give(c, { ...recordOf(file, originOf(c)), screenPhoto }, 'data');
  });
}

routes.get('/qv-api/common/task/gallery', (c) => {
  const { taskId, taskType } = query(c, 'taskId', 'taskType');
  // 0, a missing value and text that is no number all switch this filter off.
  const fromType = Number(c.req.query('fromType') ?? 0);
  const held = gallery.filter(
    (entry) =>
      entry.taskId === taskId &&
      entry.taskType === taskType.toUpperCase() &&
      (!fromType || entry.fromType === fromType),
  );
  return give(
    c,
    held.map(({ file }) => recordOf(file, originOf(c))),
  );
});
