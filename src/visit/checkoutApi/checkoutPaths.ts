/** Paths by which users sign in at a shop and out of it; the "new" ones are the task service's. */
export const checkoutPaths = {
  submitCheckout: '/qv-api/disinfection/task/submit',
  taskSingIn: '/qv-api//disinfection/task/signIn',
  getShopInfo: '/qv-api/disinfection/task/{taskId}/sign-shop-info',
  updateAddress: '/qv-api/upload/error/address',
  sinOutSupervisor: '/qv-api/corp/patrol/task/sign-out',
  signInSupervisor: '/qv-api/corp/patrol/task/sign-in',
  newSignInSupervisor: '/jx-api/corp/task/patrol/sign-in',
  newSinOutSupervisor: '/jx-api/corp/task/patrol/sign-out',
  batchSignInSupervisor: '/qv-api/corp/patrol/task/sign-in/batch',
  newBatchSignInSupervisor: '/jx-api/corp/task/patrol/sign-in/batch',
  getShopInfoSupervisor: '/qv-api/patrol/play/shop/list',
  updateAddressSupervisor: '/qv-api/upload/error/address',
  submitReport: '/qv-api/corp/patrol/report/submit',
} as const;
