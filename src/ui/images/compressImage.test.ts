/*
 * Checks `compressImage` against a mocked `imageFiles`, so no picture is read or written. The
 * first table covers the settings handed to `copy`, the second the order of the callbacks and the
 * final answer.
 */
import { imageFiles } from '@/platform/imageFiles';
import type { CopySettings } from '@/platform/imageFiles/types';
import { type CompressImageOptions, compressImage } from './compressImage';

jest.mock('@/platform/imageFiles');
const { readSize, copy } = jest.mocked(imageFiles);

// Set anew before each test, because a rejection set by one case would otherwise last into the
// next.
beforeEach(() => {
  readSize.mockResolvedValue({ width: 4000, height: 3000 });
  copy.mockResolvedValue('file:///cache/copy.jpg');
});

const small = { width: 800, height: 800 };

// An ending in capitals still counts as PNG, a query after it does not, and quality 0 is kept. An
// unreadable size discards even a given 4000 by 3000.
test.each<[CompressImageOptions, boolean, CopySettings]>([
  [{ src: '/a.PNG' }, true, { box: small, format: 'PNG', quality: 40 }],
  [
    { src: 'file:///a.png?v=1', width: 1200, quality: 0 },
    true,
    { box: { width: 1200, height: 800 }, format: 'JPEG', quality: 0 },
  ],
  [{ src: '/a.jpg', width: 0, height: -1 }, true, { box: small, format: 'JPEG', quality: 40 }],
  [{ src: '/a.jpg', width: 4000, height: 3000 }, false, { box: small, format: 'JPEG', quality: 40 }],
])('%p with a readable size %p is copied with %p', async (options, isReadable, settings) => {
  if (!isReadable) readSize.mockRejectedValue(new Error('no size'));
  await compressImage(options);
  expect(copy).toHaveBeenLastCalledWith(options.src, settings);
});

test.each([
  ['resolves', 'success', { errMsg: 'compressImage:ok', tempFilePath: 'file:///cache/copy.jpg' }],
  ['rejects', 'fail', { errMsg: '磁盘已满', tempFilePath: '' }],
] as const)('%s after "%s" and "complete" were told', async (end, callback, record) => {
  if (end === 'rejects') copy.mockRejectedValue(new Error('磁盘已满'));
  const calls: unknown[] = [];
  const answer = compressImage({
    src: '/a.jpg',
    [callback]: (result: unknown) => calls.push(callback, result),
    complete: (result) => calls.push('complete', result),
  });
  await expect(answer)[end].toEqual(record);
  expect(calls).toEqual([callback, record, 'complete', record]);
});
