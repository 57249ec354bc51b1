/**
 * A user's face: none yet, enrolled, changed and waiting for a superior (the earlier one serves meanwhile), or
 * changed and refused.
 */
export type UserFaceStatus = 'NONE' | 'COMPLETED' | 'APPROVING' | 'REJECT';

/** What the user is told of their face, and the classes of its colour. */
export const faceStatusTexts: Record<
  UserFaceStatus,
  { text: string; className: string; iconClassName: string }
> = {
  APPROVING: {
    text: '待审核（可使用原人脸信息进行签到、签离）',
    className: 'text-orange',
    iconClassName: 'fill-orange',
  },
  COMPLETED: { text: '已录入', className: 'text-green', iconClassName: 'fill-green' },
  REJECT: { text: '驳回', className: 'text-danger', iconClassName: 'fill-danger' },
  NONE: { text: '未录入', className: 'text-primary', iconClassName: 'fill-primary' },
};

export type FaceRejectReason = 'DIM' | 'NOT_SELF';

export const faceRejectReasons: Record<FaceRejectReason, string> = {
  DIM: '图片模糊',
  NOT_SELF: '照片非本人',
};

/** In words; empty without a reason, or with one that is unknown here. */
export const rejectReasonOf = (reason?: FaceRejectReason) => (reason && faceRejectReasons[reason]) ?? '';
