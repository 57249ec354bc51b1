/*
 * Checks which decisions a viewer gets, with each row giving a tab, a state and a user and the
 * buttons expected for both task types. Rows are assembled from the shared fixtures below, so
 * changing an id or role there affects many rows at once.
 */
import type { TransferApplication } from '../patrolTransferApi';
import { TransferApplyForTabKeys as Tab } from '../transferStates';
import { decisionsOn } from './decisions';

const applicant = { userId: 1 };
const newInspector = { userId: 3 };
const created: Partial<TransferApplication> = { status: 'CREATED', confirmStatus: 'NONE' };
/**
 * Approved but still awaiting the new inspector's answer, the state in which the applicant can
 * still cancel.
 */
const unconfirmed: Partial<TransferApplication> = {
  status: 'APPROVED',
  confirmStatus: 'WAIT_ACCEPT',
  newInspector,
};
const accepted: Partial<TransferApplication> = { ...unconfirmed, confirmStatus: 'ACCEPT' };

/**
 * Ids tie these users to the fixtures: 1 is the applicant and 3 the named inspector, while 2 is
 * neither. Role 103 is the one in auditRoles.
 */
const users = {
  applicant: { userId: 1, roleIds: [101], canCheck: false },
  approver: { userId: '2', roleIds: [101, 103], canCheck: true },
  outsider: { userId: 3, roleIds: [101], canCheck: true },
  unentitled: { userId: 3, roleIds: [101], canCheck: false },
  'approving applicant': { userId: 1, roleIds: [103], canCheck: true },
};

test.each<
  [tab: keyof typeof Tab, Partial<TransferApplication>, keyof typeof users, diagnosis: string, visit: string]
>([
  ['我处理的', created, 'approver', '驳回 同意', '驳回 同意'],
  ['我处理的', created, 'unentitled', '', ''],
  ['我处理的', created, 'approving applicant', '驳回 同意', '取消 驳回 同意'],
  ['我处理的', unconfirmed, 'approver', '', ''],
  ['我处理的', unconfirmed, 'applicant', '取消', '取消'],
  ['我处理的', accepted, 'applicant', '', ''],
  ['权限外转办', unconfirmed, 'outsider', '驳回 同意', '驳回 同意'],
  ['权限外转办', unconfirmed, 'unentitled', '', '驳回 同意'],
  ['权限外转办', unconfirmed, 'applicant', '取消', '取消'],
  ['权限外转办', accepted, 'outsider', '', ''],
  ['我提交的', created, 'applicant', '取消', '取消'],
  ['我提交的', created, 'approver', '', ''],
  ['我提交的', unconfirmed, 'applicant', '取消', '取消'],
  ['我提交的', { status: 'REJECTED' }, 'applicant', '', ''],
  ['我提交的', { status: 'CANCELED', confirmStatus: 'CANCELED' }, 'applicant', '', ''],
])('in %s, with %j, the %s may do "%s" with a diagnosis task and "%s" with a visit', (...row) => {
  const [tab, state, user, diagnosis, visit] = row;
  // The state is spread last, so a row can override the common fields.
  const application = { id: 1, applicant, auditRoles: [103], ...state };
  const viewer = { tabKey: Tab[tab], ...users[user] };
  // Joining makes the order count as well: 同意 before 驳回 would fail. An empty string expects no
  // buttons.
  expect(decisionsOn('DIAGNOSTIC', application, viewer).join(' ')).toBe(diagnosis);
  expect(decisionsOn('NORMAL', application, viewer).join(' ')).toBe(visit);
});
