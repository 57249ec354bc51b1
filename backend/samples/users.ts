/*
 * Defines the logins of the sample backend by combining privilege lists into roles, and roles with
 * shops into users. Other modules draw on the result: the system configuration collects the ids of
 * the users with newer features, and the self-check tasks use a user's shopIds to decide what is
 * visible and the nickName to record who submitted. Roles and some shop lists are shared objects,
 * so changing one in place for one user changes it for others too.
 */
import { privileges } from './privileges';
import { emptyShops } from './shops';

interface SampleRole {
  roleId: number;
  roleName: string;
  /** "1" brand staff, "2" shop staff, "3" third party. */
  roleCategory: '1' | '2' | '3';
  /**
   * Privilege codes. An empty list is a valid role that may do nothing, as for the trainee and the
   * newcomer.
   */
  privileges: string[];
}

export interface SampleUser {
  /** Digits only: the app's account field has a numeric keyboard. */
  account: string;
  /**
   * Unrelated to the account's digits: account 10003 has id 900009.
   * `backend/samples/systemConfig.ts` joins the ids of gray users into GRAY_USER, so a new user
   * needs an id of their own.
   */
  id: number;
  nickName: string;
  mobile: string;
  /** What a developer finds out with this login. */
  shows: string;
  /**
   * Can hold more than one role. Account 20002 has two that both carry privileges; account 20003
   * has the empty trainee role first and the manager role second.
   */
  roles: SampleRole[];
  /**
   * Belongs to the user, not to a role, so the shops stay the same whichever role is in use.
   * tasksOf shows no task of a shop that is missing here.
   */
  shopIds: string[];
  /** Whether the user sees the newer variants of features. */
  gray: boolean;
}

/** Every sample user's password until it is changed. */
export const password = 'abc123!';

/**
 * The satisfies at the end checks each role but keeps the exact keys, so a misspelt role name
 * below does not compile. The first digit of a roleId matches its roleCategory: 1 for brand staff,
 * 2 for shop staff, 3 for third parties. The inspector gets a filtered copy, which leaves the
 * supervisor's own list intact.
 */
const roles = {
  manager: { roleId: 201, roleName: '店长', roleCategory: '2', privileges: privileges.shopManager },
  assistant: { roleId: 202, roleName: '店助', roleCategory: '2', privileges: privileges.shopAssistant },
  licenseReader: {
    roleId: 204,
    roleName: '店助（可看证照）',
    roleCategory: '2',
    privileges: privileges.licenseReader,
  },
  supervisor: { roleId: 101, roleName: '督导', roleCategory: '1', privileges: privileges.supervisor },
  /** Cannot decide who takes over a diagnosis task. */
  inspector: {
    roleId: 104,
    roleName: '巡检督导',
    roleCategory: '1',
    privileges: privileges.supervisor.filter((code) => code !== '$app$diagnose$transfer$check'),
  },
  areaManager: { roleId: 103, roleName: '区域经理', roleCategory: '1', privileges: privileges.supervisor },
  trainee: { roleId: 102, roleName: '督导（待授权）', roleCategory: '1', privileges: [] },
  disinfection: {
    roleId: 301,
    roleName: '消杀公司',
    roleCategory: '3',
    privileges: privileges.disinfection,
  },
  secondAudit: { roleId: 302, roleName: '二方稽核', roleCategory: '3', privileges: privileges.secondAudit },
  newcomer: { roleId: 203, roleName: '新员工', roleCategory: '2', privileges: [] },
} satisfies Record<string, SampleRole>;

/**
 * Repeats the ids of shops in `backend/samples/shops.ts` by hand, without the generated empty
 * ones. A new shop has to be added here as well, or the users with this list will not see it.
 */
const everyShop = ['1001', '1002', '1003', '1004', '1005', '1006', '1007', '1008'];

/**
 * Accounts are grouped by their first digit: 1 for shop staff, 2 for brand staff, 3 for third
 * parties, 9 for the user without privileges. Some users differ on purpose in few points: 10002
 * and 10003 share a role, but only the second has gray. Account 20013 covers just 1007 and 1008,
 * both in group 131, apart from the other transfer users.
 */
export const users: SampleUser[] = [
  {
    account: '10001',
    id: 900001,
    nickName: '王芳',
    mobile: '13800010001',
    shows: '店长',
    roles: [roles.manager],
    shopIds: ['1001', '1002'],
    gray: true,
  },
  {
    account: '10002',
    id: 900002,
    nickName: '刘洋',
    mobile: '13800010002',
    shows: '店助',
    roles: [roles.assistant],
    shopIds: ['1002'],
    gray: false,
  },
  {
    account: '10003',
    id: 900009,
    nickName: '周婷',
    mobile: '13800010003',
    shows: '店助，可用新功能',
    roles: [roles.assistant],
    shopIds: ['1003'],
    gray: true,
  },
  {
    account: '10004',
    id: 900010,
    nickName: '吴敏',
    mobile: '13800010004',
    shows: '店助，门店无人共用',
    roles: [roles.assistant],
    shopIds: ['1006'],
    gray: false,
  },
  {
    account: '10005',
    id: 900012,
    nickName: '郑洁',
    mobile: '13800010005',
    shows: '店长，每家门店的证照各不相同',
    roles: [roles.manager],
    shopIds: everyShop,
    gray: false,
  },
  {
    account: '10006',
    id: 900013,
    nickName: '冯雪',
    mobile: '13800010006',
    shows: '店助，证照只能看不能改',
    roles: [roles.licenseReader],
    shopIds: everyShop,
    gray: false,
  },
  {
    account: '20001',
    id: 900003,
    nickName: '李强',
    mobile: '13800020001',
    shows: '督导',
    roles: [roles.supervisor],
    shopIds: everyShop,
    gray: true,
  },
  {
    account: '20002',
    id: 900004,
    nickName: '陈晨',
    mobile: '13800020002',
    shows: '督导兼店长，可切换角色',
    roles: [roles.manager, roles.supervisor],
    shopIds: ['1001', '1002', '1003'],
    gray: true,
  },
  {
    account: '20003',
    id: 900005,
    nickName: '何静',
    mobile: '13800020003',
    shows: '督导角色无权限，切换到店长后可用',
    roles: [roles.trainee, roles.manager],
    shopIds: ['1005'],
    gray: true,
  },
  {
    account: '20004',
    id: 900011,
    nickName: '钱进',
    mobile: '13800020004',
    shows: '督导，3000 家门店',
    roles: [roles.supervisor],
    shopIds: emptyShops.map(({ shopId }) => shopId),
    gray: true,
  },
  {
    account: '20011',
    id: 900021,
    nickName: '张伟',
    mobile: '13800020011',
    shows: '督导，旧版功能，申请转办',
    roles: [roles.inspector],
    shopIds: ['1001', '1002', '1003', '1004'],
    gray: false,
  },
  {
    account: '20012',
    id: 900022,
    nickName: '周敏',
    mobile: '13800020012',
    shows: '区域经理，旧版功能，审核转办',
    roles: [roles.areaManager],
    shopIds: everyShop,
    gray: false,
  },
  {
    account: '20013',
    id: 900023,
    nickName: '马丽',
    mobile: '13800020013',
    shows: '另一组织的督导，旧版功能',
    roles: [roles.supervisor],
    shopIds: ['1007', '1008'],
    gray: false,
  },
  {
    account: '20014',
    id: 900024,
    nickName: '何平',
    mobile: '13800020014',
    shows: '区域经理，审核转办',
    roles: [roles.areaManager],
    shopIds: everyShop,
    gray: true,
  },
  {
    account: '20015',
    id: 900025,
    nickName: '刘军',
    mobile: '13800020015',
    shows: '督导，旧版功能，接手转办',
    roles: [roles.supervisor],
    shopIds: ['1003', '1004', '1005'],
    gray: false,
  },
  {
    account: '30001',
    id: 900006,
    nickName: '赵磊',
    mobile: '13800030001',
    shows: '消杀公司',
    roles: [roles.disinfection],
    shopIds: everyShop,
    gray: true,
  },
  {
    account: '30002',
    id: 900007,
    nickName: '孙悦',
    mobile: '13800030002',
    shows: '二方稽核',
    roles: [roles.secondAudit],
    shopIds: everyShop,
    gray: true,
  },
  {
    account: '90001',
    id: 900008,
    nickName: '吴桐',
    mobile: '13800090001',
    shows: '没有任何权限',
    roles: [roles.newcomer],
    shopIds: ['1001'],
    gray: false,
  },
];
