/**
 * Holds sample data on users' face photos: one record by account, and the list of approval tasks.
 * An account missing from `faces` reads as undefined, and `acceptedFace` is the record for that
 * case. Accounts 20015 and 20011 stand in both places with the same status, written out twice, so
 * a change to one has to be repeated in the other.
 */
type Reason = 'DIM' | 'NOT_SELF';

export interface FaceRecord {
  userFaceStatus: 'NONE' | 'COMPLETED' | 'APPROVING' | 'REJECT';
  /** A path of this server or a whole address. */
  faceUrl?: string;
  approveResult?: Reason;
  approveRemark?: string;
}

const portrait = '/samples/face.svg';

/** By account; everybody else has a face that is accepted. */
export const faces: Record<string, FaceRecord | undefined> = {
  20013: { userFaceStatus: 'NONE' },
  20015: { userFaceStatus: 'APPROVING', faceUrl: portrait },
  20011: {
    userFaceStatus: 'REJECT',
    faceUrl: portrait,
    approveResult: 'DIM',
    approveRemark: '请在光线充足处重新拍摄',
  },
};

/**
 * One object for all who have no entry; a change made to it in place would show for each of them.
 */
export const acceptedFace: FaceRecord = { userFaceStatus: 'COMPLETED', faceUrl: portrait };

interface SampleTask {
  applyUserName: string;
  applyUserPhone: string;
  status: 'APPROVING' | 'COMPLETED' | 'REJECT';
  /** The sample user whose face it is. */
  account?: string;
  daysAgo: number;
  approveResult?: Reason;
  approveRemark?: string;
}

/**
 * Grouped by status, not sorted by age: the rejected task of 2 days ago follows the completed one
 * of 12. A rejection may lack a remark, as the last one does.
 */
export const faceTasks: SampleTask[] = [
  { applyUserName: '刘军', applyUserPhone: '13800020015', status: 'APPROVING', account: '20015', daysAgo: 1 },
  { applyUserName: '郭涛', applyUserPhone: '13900030001', status: 'APPROVING', daysAgo: 1 },
  { applyUserName: '林晓', applyUserPhone: '13900030002', status: 'APPROVING', daysAgo: 2 },
  { applyUserName: '唐宁', applyUserPhone: '13900030003', status: 'APPROVING', daysAgo: 3 },
  { applyUserName: '许可', applyUserPhone: '13900030004', status: 'APPROVING', daysAgo: 4 },
  { applyUserName: '罗兰', applyUserPhone: '13900030005', status: 'APPROVING', daysAgo: 6 },
  { applyUserName: '宋佳', applyUserPhone: '13900030006', status: 'COMPLETED', daysAgo: 8 },
  { applyUserName: '韩雨', applyUserPhone: '13900030007', status: 'COMPLETED', daysAgo: 12 },
  {
    applyUserName: '张伟',
    applyUserPhone: '13800020011',
    status: 'REJECT',
    account: '20011',
    daysAgo: 2,
    approveResult: 'DIM',
    approveRemark: '请在光线充足处重新拍摄',
  },
  {
    applyUserName: '邓超',
    applyUserPhone: '13900030008',
    status: 'REJECT',
    daysAgo: 15,
    approveResult: 'NOT_SELF',
  },
];
