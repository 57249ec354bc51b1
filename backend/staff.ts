import { type SampleUser, users } from './samples/users';

/** The brand's staff, and who works with whom. */

export const isBrandStaff = ({ roles }: SampleUser) => roles.some(({ roleCategory }) => roleCategory === '1');

export const staff = users.filter(isBrandStaff);

export const isShopStaff = ({ roles }: SampleUser) => roles.some(({ roleCategory }) => roleCategory === '2');

/** Somebody who works in a shop. */
export const shopStaffOf = (shopId: string) =>
  users.find((user) => user.shopIds.includes(shopId) && isShopStaff(user));

export const userOf = (account: string) => {
  const user = users.find((each) => each.account === account);
  if (!user) throw new Error(`没有用户 ${account}`);
  return user;
};

export const idOf = (account: string) => userOf(account).id;

/** Supervisors of one region, by account. */
const regions = [
  ['20001', '20002', '20011', '20012', '20014', '20015'],
  ['20003', '20004', '20013'],
];

export const isColleague = (one: SampleUser, other: SampleUser) =>
  regions.some((region) => region.includes(one.account) && region.includes(other.account));

export const userWithId = (id: unknown) => users.find((each) => String(each.id) === String(id));

export const personOf = (id: unknown) => {
  const user = userWithId(id);
  return user && { userId: user.id, nickname: user.nickName, phone: user.mobile };
};

export const holdsCode = ({ roles }: SampleUser, code: string) =>
  roles.some(({ privileges }) => privileges.includes(code));

/** The roles whose holders decide on transfers and on changed faces. */
export const auditRoles = [103];

export const holdsRole = ({ roles }: SampleUser, ids: readonly number[]) =>
  roles.some(({ roleId }) => ids.includes(roleId));
