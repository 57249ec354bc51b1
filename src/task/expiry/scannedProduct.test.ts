/*
 * Checks that a scanner's text is read into the members that a record has, and that it can name
 * only a temporary or external file as its picture.
 */
import { readScannedProduct } from './scannedProduct';

test('a product that the scanner reports as text has the same members as one it reports as a record', () => {
  const product = { boomName: '原味鸡', expirationTime: 1714523400, url: '/data/files/a.jpg', success: true };
  // `toBe` asks for the same object: a record is handed on as it is, without the check of its
  // `url`.
  expect(readScannedProduct(product)).toBe(product);
  expect(
    readScannedProduct(
      'boomName:原味鸡,expirationTime:1714523400,url:/cache/a:b.jpg,success:true,imageId:4711',
    ),
  ).toEqual({ boomName: '原味鸡', expirationTime: '1714523400', url: '/cache/a:b.jpg', success: 'true' });
});

test.each([
  ['/cache/a.jpg', true],
  ['/sdcard/cache/a.jpg', true],
  ['/data/files/mmkv/default', false],
  ['/cache/../files/mmkv/default', false],
  ['/cache/%2e%2e/files/mmkv/default', false],
])('a text that names the file %s has it sent: %s', (path, isSent) => {
  expect(readScannedProduct(`boomName:原味鸡,url:${path}`).url).toBe(isSent ? path : undefined);
});
