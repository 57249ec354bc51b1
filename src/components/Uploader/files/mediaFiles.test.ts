/*
 * Runs the uploader's file helpers against the in-memory web file host, with the two compressors
 * mocked, and compares the bytes, names and addresses that come out. A test usually puts a small
 * text file into the host, passes its address through a helper and reads the result back as text,
 * so a mix-up between two files shows at once. The host's files, the record of cache sources and
 * the queue of compressions outlive a single test. Expectations about the cache therefore allow
 * for leftovers, and the test that needs an empty host clears it first.
 */
import { files } from '@/platform/files';
import { host as phoneFiles } from '@/platform/files/index.web';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { photoDrawing } from '@/platform/photoDrawing';
import { type KitApp, setKitApp } from '@/ui/kitApp';
import { compress, compressImageOrVideo } from './compression';
import { formatUploadList } from './formatUploadList';
import { getFileExt } from './mediaTypes';
import { printWatermark } from './printWatermark';
import { cacheDirStat, clearCache, getResolvedPath, normalizePath } from './uploadCache';

// Jest lifts this call above the imports, so the placeholder table already gets the mocked
// function. It reduces a picture to its bare file name, which is why the expectations below can
// say "pdf.png".
jest.mock('@/platform/builtInPicture', () => ({
  addressOfPicture: ({ testUri }: { testUri: string }) => testUri.split('/').at(-1),
}));

/**
 * Returns the new file's address at once. Two calls with one name must give two separate files,
 * which the tests about equal names rely on.
 */
const add = (text: string, name: string) => phoneFiles.add(new Blob([text]), name);
const textAt = async (uri = '') => (await phoneFiles.read(uri)).text();

/** Plays a compressor that cuts a file to its first letters. */
const smaller = async (uri: string) => add(`${(await textAt(uri)).slice(0, 3)}…`, 'output');

// The spies work because compression.ts looks up the method on mediaCompressor when a compression
// starts, not when the module loads.
beforeEach(() => {
  jest.spyOn(mediaCompressor, 'compressImage').mockImplementation(smaller);
  jest.spyOn(mediaCompressor, 'compressVideo').mockImplementation(smaller);
});
// The chosen app is module state, so a test that switches to "vorta" would otherwise change the
// results of those after it.
afterEach(() => {
  jest.restoreAllMocks();
  setKitApp('main');
});

test('an extension keeps its case and ignores the query', () => {
  // The query and fragment go first because only the URL's pathname is searched. From there the
  // match runs from the last dot to the end, slashes included, so "/dir.old/file" gives
  // ".old/file".
  const read = (url: string) => getFileExt(`https://a.test${url}`);
  expect(['/b.PDF?x=1.jpg#2.png', '/dir.old/file', '/none'].map(read)).toEqual([
    '.PDF',
    '.old/file',
    undefined,
  ]);
  // A bare name is no absolute URL, so the URL constructor throws. The list formatter catches this
  // and goes on without an extension.
  expect(() => getFileExt('b.pdf')).toThrow();
});

// "%20" is decoded, while the lone "%" in "50%.pdf" makes decoding throw and the path comes back
// unchanged. A content address returns before decoding, so its "%3A" stays.
test.each([
  ['file:///c/a%20b.pdf', '/c/a b.pdf'],
  ['file:///c/50%.pdf', '/c/50%.pdf'],
  ['content://docs/document%3A12', 'content://docs/document%3A12'],
  [undefined, ''],
])('the plain path of %s is %s', (uri, path) => expect(normalizePath(uri)).toBe(path));

describe('smaller copies', () => {
  test('two files of one name each get their own, and the same bytes are not made smaller again', async () => {
    // Both start together, so the queue matters: the first takes "1.mini.mp4", and the second then
    // finds that name held by another digest and puts its own digest in front. Without turns both
    // could see the name as free.
    const [first, second] = await Promise.all([
      compress(add('first video', '1.mp4'), 'video/mp4'),
      compress(add('other video', '1.mp4'), 'video/mp4'),
    ]);
    expect([await textAt(first), await textAt(second)]).toEqual(['fir…', 'oth…']);
    // Equal bytes give an equal digest, so the existing copy is returned before the compressor
    // runs. That early return also comes before the removal of the source, which is why this
    // temporary file can still be read at the end.
    const again = add('first video', '1.mp4');
    expect(await compress(again, 'video/mp4')).toBe(first);
    expect(mediaCompressor.compressVideo).toHaveBeenCalledTimes(2);
    expect(await textAt(again)).toBe('first video');
  });

  test('only temporary originals are deleted', async () => {
    const shot = add('a photo', 'shot.jpg');
    phoneFiles.write('/gallery/own.jpg', new Blob(['own photo']));
    await compress(shot, 'image/jpeg');
    await compress('/gallery/own.jpg', 'image/jpeg');
    expect(await files.exists(shot)).toBe(false);
    expect(await textAt('/gallery/own.jpg')).toBe('own photo');
  });

  test('the copy can be sent whatever the name of the original holds', async () => {
    // The "%" followed by "#3" cannot be decoded, so the path is used as it stands. In the copy's
    // name "%", "#" and "?" each become "_", which turns "50%#3?" into "50__3_".
    phoneFiles.write('/gallery/50%#3?.mp4', new Blob(['half of it']));
    const copy = await compress('/gallery/50%#3?.mp4', 'video/mp4');
    expect(copy).toMatch(/50__3_\.mini\.mp4$/);
  });

  const megabyte = 1024 * 1024;
  // The limit itself is still allowed: 10 MB stays and one byte more is compressed. The sizes are
  // merely stated in the entry, as the stored files hold a few letters. The quicktime video is
  // dropped because "video/mp4" is the one video type let through.
  test.each<[KitApp, string, number, string]>([
    ['main', 'video/mp4', 10 * megabyte, 'kept'],
    ['main', 'video/mp4', 10 * megabyte + 1, 'smaller'],
    ['main', 'image/jpeg', 30 * megabyte, 'kept'],
    ['main', 'video/quicktime', 1, 'dropped'],
    ['vorta', 'image/png', 1, 'smaller'],
    ['vorta', 'video/mp4', 1, 'smaller'],
    ['vorta', 'application/pdf', 1, 'dropped'],
  ])('in the %s app %s of %d bytes is %s', async (app, mime, size, outcome) => {
    setKitApp(app);
    const path = add(`${app} ${mime} ${size}`, 'a.b');
    const [file] = await compressImageOrVideo([{ path, mime, size, chromaticValue: 0.4 }], true);
    expect(!file ? 'dropped' : file.uri === path ? 'kept' : 'smaller').toBe(outcome);
    expect(file?.chromaticValue).toBe(file && app === 'main' ? 0.4 : undefined);
  });

  test('a video that cannot be made smaller stays as it was taken', async () => {
    // The rejection happens before the original would be removed, so the same path can be used for
    // the second attempt and still be read after it.
    jest.spyOn(mediaCompressor, 'compressVideo').mockRejectedValue(new Error('codec'));
    const path = add('long video', 'long.mp4');
    expect(await compress(path, 'video/mp4')).toBeUndefined();
    const [file] = await compressImageOrVideo([{ path, mime: 'video/mp4', size: 11 * megabyte }], true);
    expect(await textAt(file?.uri)).toBe('long video');
  });
});

test('picked documents stay in the cache, each with its own bytes', async () => {
  const pick = (text: string, name?: string) =>
    getResolvedPath({ uri: add(text, 'source'), name, type: 'application/pdf' });
  // The second "a.pdf" comes from another address and becomes "a-2.pdf". Looking up and claiming a
  // path happen without an await between them, so picks that run together cannot claim the same
  // one. The name ".." is replaced by a generated key.
  const [first, second, outside, unnamed] = await Promise.all([
    pick('one', 'a.pdf'),
    pick('two', 'a.pdf'),
    pick('three', '../../x/b.pdf'),
    pick('four', '..'),
  ]);
  expect(await Promise.all([first, second, outside, unnamed].map(({ uri }) => textAt(uri)))).toEqual([
    'one',
    'two',
    'three',
    'four',
  ]);
  // The caller gets the name back as it was given; the shortened one serves for the path alone.
  expect(outside.name).toBe('../../x/b.pdf');
  // The listing also holds copies from earlier tests and the generated name, hence the partial
  // match.
  const names = (await files.list('/cache/upload')).map(({ name }) => name);
  expect(names).toEqual(expect.arrayContaining(['a.pdf', 'a-2.pdf', 'b.pdf']));
  // From "/cache/upload" the name "../../x/b.pdf" would have led to "/x/b.pdf".
  expect(await files.list('/x')).toEqual([]);
});

test('a document is found again whatever its address and its name hold', async () => {
  phoneFiles.write('/tmp/scan 1.pdf', new Blob(['scan']));
  // The name is decoded before it is split, so the encoded slash counts as a separator and "../"
  // falls away. What is left, "100% 报#3?.pdf", then has its three special signs replaced.
  const copy = await getResolvedPath({
    uri: 'file:///tmp/scan%201.pdf',
    name: '..%2F100%25 %E6%8A%A5#3?.pdf',
    type: 'application/pdf',
  });
  expect(await textAt(normalizePath(copy.uri))).toBe('scan');
  expect((await files.status(normalizePath(copy.uri))).name).toBe('100_ 报_3_.pdf');
});

test('the cache tells its size and can be emptied', async () => {
  phoneFiles.clear();
  expect(await clearCache()).toMatchObject({ status: 'undo', message: 'cache dir /cache/upload not exist' });
  // Made directly through the file host, because the cache module remembers that it has already
  // made the directory and would not do so again after the clearing.
  await files.makeDirectory('/cache/upload');
  phoneFiles.write('/cache/upload/a', new Blob(['12345']));
  phoneFiles.write('/cache/upload/b', new Blob(['12']));
  expect(await cacheDirStat()).toMatchObject({ fileCount: 2, size: 7 });
  expect(await clearCache()).toMatchObject({ status: 'done', fileCount: 2, fileSize: 7 });
  // Emptying removes the files but leaves the directory, so this answer comes from the count of
  // zero and not from a missing directory.
  expect(await clearCache()).toMatchObject({ status: 'undo', fileCount: 0 });
});

test.each<[KitApp, object, object]>([
  ['main', { fileUrl: 'https://a.test/b.PDF' }, { filepath: 'https://a.test/b.PDF' }],
  ['vorta', { fileUrl: 'https://a.test/b.PDF' }, { filepath: 'pdf.png', type: '' }],
  [
    'main',
    {
      fileUrl: 'https://a.test/v',
      snapshotUrl: 'https://a.test/s',
      type: 'video',
      previewPath: 'https://a.test/full',
    },
    { filepath: 'https://a.test/s', previewPath: 'https://a.test/full', type: 'video' },
  ],
  ['main', { fileUrl: '' }, { filepath: undefined, status: 'done' }],
  ['main', { type: 'pdf', tag: '示例图片' }, { filepath: 'pdf.png', tag: '示例图片' }],
  ['vorta', { fileUrl: 'b.pdf', type: 'pdf' }, { filepath: 'b.pdf', previewPath: 'b.pdf' }],
])('in the %s app the stored file %j is shown as %j', (app, origin, item) => {
  setKitApp(app);
  // The same origin goes in twice to show that keys belong to list entries and not to the stored
  // file.
  const [shown, again] = formatUploadList([origin, origin]);
  expect(shown).toMatchObject({ ...item, origin });
  expect(shown?.key).not.toBe(again?.key);
});

test('watermarks stand in lines of their own, whatever else is drawn', async () => {
  const draw = jest.spyOn(photoDrawing, 'batch').mockResolvedValue('file:///drawn.jpg');
  const own = { text: '自定', position: { x: 1, y: 2 }, textSize: 3, color: '#000000' };
  const logo = { overlay: 'logo.png', position: { x: 5, y: 5 } };
  const size = { width: 3000, height: 4000 };
  // The expected text size is the smaller of 10% of the height, 400, and 2.5% of the width, 75.
  // Lines start half a text size from the top, at 37.5, and go down by 75. The logo and the text
  // with its own position take up no line, so "三" is the third.
  const entries = [async ({ width }: { width?: number }) => [`宽 ${width}`, '二'], logo, own, '三'];
  expect(await printWatermark('/p.jpg', entries, size)).toBe('file:///drawn.jpg');
  const line = (text: string, y: number) => ({
    operation: 'text',
    options: { text, position: { x: 37.5, y }, textSize: 75, color: '#FFFFFF' },
  });
  expect(draw.mock.calls[0]).toEqual([
    'file:///p.jpg',
    [
      line('宽 3000', 37.5),
      line('二', 112.5),
      { operation: 'overlay', ...logo },
      { operation: 'text', options: own },
      line('三', 187.5),
    ],
    { x: 0, y: 0, ...size },
  ]);
});
