/** Paths of the main service. */
export const uploadPaths = {
  getOssToken: '/qv-api/common/sts',
  queryImage: '/qv-api/common/file/upload/image',
  queryWatermarkImage: '/qv-api/common/file/upload/image/watermark',
  queryWatermarkImageOfShop: '/qv-api/common/file/upload/image/watermarkOfShop',
  queryWatermarkImageOfCompany: '/qv-api/common/file/upload/image/watermark/internal',
  queryWatermarkVideo: '/qv-api/common/file/upload/video/watermark',
};
