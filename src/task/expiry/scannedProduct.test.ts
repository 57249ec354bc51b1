import { readScannedProduct } from './scannedProduct';

test('a product that the scanner reports as text has the same members as one it reports as a record', () => {
  const product = { boomName: '原味鸡', expirationTime: 1714523400, success: true };
  expect(readScannedProduct(product)).toBe(product);
  expect(
    readScannedProduct('boomName:原味鸡,expirationTime:1714523400,url:/data/a:b.jpg,success:true'),
  ).toEqual({ boomName: '原味鸡', expirationTime: '1714523400', url: '/data/a:b.jpg', success: 'true' });
});
