export const faceApiPaths = {
  faceBodyIsEnable: '/qv-api/common/ali/faceBody/isEnable',
  setUserFaceUrl: '/qv-api/corp/ali/faceBody/setUserFaceUrl',
  getFaceUserInfo: '/qv-api/corp/ali/faceBody/getUserInfo',
  checkUserFaceUrl: '/qv-api/corp/ali/faceBody/validFaceUrl',
  shopIsEnableFace: '/qv-api/corp/ali/faceBody/isGrayEnable',
  getCertifyId: '/qv-api/corp/ali/faceBody/createCertifyId',
  describeFaceVerify: '/qv-api/corp/ali/faceBody/describeFaceVerify',
  getApproveTaskList: '/qv-api/corp/ali/faceBody/getApproveTaskList',
  approveTask: '/qv-api/corp/ali/faceBody/approveTask',
  approveTaskDetail: '/qv-api/corp/ali/faceBody/getApproveTaskById',
  getUserInfoModifyLog: '/qv-api/corp/ali/faceBody/getUserInfoModifyLog',
};
