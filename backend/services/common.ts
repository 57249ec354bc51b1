/*
 * Answers settings and feature switches, the same for whichever user calls. Both gray checks share
 * `isGrayShop`, but one nests the flag as `result.data` and the other puts it straight into the
 * envelope's `data`.
 */
import { shops } from '../samples/shops';
import { systemConfig } from '../samples/systemConfig';
import { body, give, query, service } from '../service';

export const routes = service();

/**
 * An unknown shop counts as not gray; `String` also accepts an id sent as a number.
 */
const isGrayShop = (shopId: string) => shops.some((shop) => shop.shopId === String(shopId) && shop.gray);

routes.get('/qv-api/common/system/config/all', (c) => give(c, systemConfig));

routes.get('/qv-api/common/shop/gray', (c) => give(c, { data: isGrayShop(query(c, 'shopId').shopId) }));

routes.get('/qv-api/common/getPictureUploadConfig', (c) =>
  give(c, {
    blockPureColorSwitch: 'BLOCK_PURE_COLOR_SWITCH_ON',
    androidChromaticValue: '0.13',
    iosChromaticValue: '0.13',
  }),
);

routes.get('/qv-api/common/ali/faceBody/isEnable', (c) => give(c, true));

routes.post('/qv-api/corp/ali/faceBody/isGrayEnable', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  return give(c, isGrayShop(shopId), 'data');
});
