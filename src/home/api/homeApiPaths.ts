/** Paths of what both homes show, of the main service except where a hook says otherwise. */
export const homeApiPaths = {
  notice: '/qv-api/announcement/banner/query',
  unReadNum: '/qv-api/announcement/unread/num',
  selfTaskController: '/qv-api/self-task/selfTaskWaitDispDto',
  expirationList: '/qv-api/shop/self-task/validity/list',
  expiredDetection: '/qv-api/shop/self-task/validity/check',
  expiredInfoPageList: '/qv-api/shop/material/period/pageList',
  materialOprStatus: '/qv-api/shop/material/period/userUp',
  totalQuantity: '/qv-api/common/performance/dashboard/v2/realtimeTotalQuantity',
  chartQuantity: '/qv-api/common/performance/dashboard/v2/realtimeChartQuantity',
  rectificationTask: '/qv-api/shop/app/rectification/task',
  todoTaskCount: '/qv-api/shop/self-task/wait-task/count',
  /** Of the repair service. */
  afterSaleDetection: '/api/shop/verifyBetaAccess',
  auditRectificationTaskShop: '/qv-api/patrol/issues/item/food-safety/exist',
  unqualifiedUnreadList: '/qv-api/corp/message-card/unread-list',
  shopUnqualifiedUnreadList: '/qv-api/shop/message-card/unread-list',
  /** A card's id follows. */
  unqualifiedReadList: '/qv-api/corp/message-card/read/',
  shopUnqualifiedReadList: '/qv-api/shop/message-card/read/',
} as const;
