/**
 * Gathers the server paths for viewing sessions, shops, cameras and video access under short
 * names; `as const` keeps them as read-only literals.
 */
export const videoPaths = {
  create: '/qv-api/common/video-browsing/sessions/create',
  heartbeat: '/qv-api/common/video-browsing/sessions/heartbeat',
  operation: '/qv-api/common/video-browsing/sessions/operation',
  shops: '/zk-api/pvx/shop/getShopList',
  groupShops: '/qv-api/common/principal-tree-for-app',
  hikvisionVideo: '/zk-api/pvx/shop/getCameraList',
  shopDetail: '/zk-api/pvx/getShopDetail',
  hikvisionToken: '/qv-api/hikvision/ym/getVideoAuth',
} as const;
