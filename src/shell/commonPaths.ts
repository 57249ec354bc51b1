/** Paths of the main service that several features share. */
export const commonPaths = {
  systemConfig: 'qv-api/common/system/config/all',
  querySolidCheck: '/qv-api/common/getPictureUploadConfig',
  reportSolidPicture: '/qv-api/common/record/userIllegalPicture/add',
};
