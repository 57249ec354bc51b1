/** Paths of the main service that several features share. */
export const commonPaths = {
  querySolidCheck: '/qv-api/common/getPictureUploadConfig',
  reportSolidPicture: '/qv-api/common/record/userIllegalPicture/add',
};
