/** Paths of the main service that several features share. */
export const commonPaths = {
  systemConfig: 'qv-api/common/system/config/all',
  querySolidCheck: '/qv-api/common/getPictureUploadConfig',
  reportSolidPicture: '/qv-api/common/record/userIllegalPicture/add',
  problemFeedback: '/qv-api/user/feedback/submit',
  getFeedbackModule: '/qv-api/common/attribute/dict/findByGroup?group=feedback_module',
  queryLicense: '/zk-api/user/app/getSingleShopList',
  queryLevelInfo: '/qv-api/common/datasource/franchisees-level/shop-franchisee-level',
};
