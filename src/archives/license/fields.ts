import type { RegisterOptions } from 'react-hook-form';
import type { AlarmType } from './alerts';
import type { BusinessLicense, FoodBusinessLicense, LegalPersonInfo } from './types';

/** What the licence form asks for, and where. */

export interface LicenseValues {
  qualification: {
    businessLicense?: BusinessLicense;
    foodLicense?: FoodBusinessLicense;
  };
  legalPerson: { legalPersonInfo?: LegalPersonInfo };
}

/** The tabs of the form; the shop's own data has none yet. */
export enum LicenseTabEnum {
  资质信息 = 0,
  门店信息 = 1,
  法人信息 = 2,
}

export const tabFieldsMap = {
  [LicenseTabEnum.资质信息]: 'qualification',
  [LicenseTabEnum.门店信息]: 'stores',
  [LicenseTabEnum.法人信息]: 'legalPerson',
} as const;

export type LicenseGroup =
  'qualification.businessLicense' | 'qualification.foodLicense' | 'legalPerson.legalPersonInfo';

/** What has to be right before the user goes on from a tab. */
export const tabFormValidateMap = {
  [LicenseTabEnum.资质信息]: ['qualification.businessLicense', 'qualification.foodLicense'],
  [LicenseTabEnum.门店信息]: [],
  [LicenseTabEnum.法人信息]: ['legalPerson.legalPersonInfo'],
} satisfies Record<LicenseTabEnum, LicenseGroup[]>;

const everyGroup = [
  ...tabFormValidateMap[LicenseTabEnum.资质信息],
  ...tabFormValidateMap[LicenseTabEnum.法人信息],
];

/** What an alert makes the shop fill in anew. */
export const alarmTypeToResetFieldsMap: Record<AlarmType, LicenseGroup[]> = {
  INCONSISTENCY: everyGroup,
  BUSINESS_LICENSE: ['qualification.businessLicense'],
  FOOD_BUSINESS_LICENSE: ['qualification.foodLicense'],
  CONTRACT: ['qualification.businessLicense'],
};

/** The groups to empty for a shop's alerts; disagreement among the certificates empties all. */
export const groupsToReset = (alarms: AlarmType[]): LicenseGroup[] =>
  alarms.includes('INCONSISTENCY')
    ? alarmTypeToResetFieldsMap.INCONSISTENCY
    : [...new Set(alarms.flatMap((alarm) => alarmTypeToResetFieldsMap[alarm] ?? []))];

export const ControllerRenderItemType = {
  TEXT: 'text',
  TEXT_NUMBER: 'textNumber',
  TEXTAREA: 'textarea',
  DATE: 'date',
  DATE_RANGE: 'dateRange',
  UPLOAD: 'upload',
} as const;
export type ControllerRenderItemType =
  (typeof ControllerRenderItemType)[keyof typeof ControllerRenderItemType];

interface LicenseField {
  /** Of a photo it stands below the frame. */
  caption?: string;
  type: ControllerRenderItemType;
  /** What is missing while the field is empty; without it the field may stay so. */
  required?: string;
  pattern?: { value: RegExp; message: string };
}

const idCarNo =
  /^[1-9]\d{5}(18|19|([23]\d))\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/;

/** The fields of each group in the order in which they are shown. */
export const fields: Record<LicenseGroup, Record<string, LicenseField>> = {
  'qualification.businessLicense': {
    image: { type: 'upload', required: '请上传营业执照照片' },
    name: { caption: '营业执照名称', type: 'text', required: '请输入营业执照名称' },
    type: { caption: '营业执照类型', type: 'text' },
    code: { caption: '统一社会信用代码', type: 'text', required: '请输入统一社会信用代码' },
    registrationDate: { caption: '营业执照注册日期', type: 'date', required: '请输入营业执照注册日期' },
    endDate: {
      caption: '营业执照有效期截止日期',
      type: 'dateRange',
      required: '请输入营业执照有效期截止日期',
    },
    address: { caption: '营业执照地址', type: 'textarea', required: '请输入营业执照地址' },
  },
  'qualification.foodLicense': {
    image: { type: 'upload', required: '请上传食品经营许可证照片' },
    code: { caption: '食品经营许可证号', type: 'text', required: '请输入食品经营许可证号' },
    registrationDate: {
      caption: '食品经营许可证发证日期',
      type: 'date',
      required: '请输入食品经营许可证注册日期',
    },
    endDate: {
      caption: '食品经营许可证有效期截止日期',
      type: 'dateRange',
      required: '请输入食品经营许可证有效期截止日期',
    },
  },
  'legalPerson.legalPersonInfo': {
    idCardFront: { caption: '法人身份证正面', type: 'upload', required: '请上传法人身份证正面' },
    idCardBack: { caption: '法人身份证反面', type: 'upload', required: '请上传法人身份证反面' },
    idCardFrontInHand: {
      caption: '法人手持身份证正面',
      type: 'upload',
      required: '请上传法人手持身份证正面',
    },
    idCardBackInHand: {
      caption: '法人手持身份证反面',
      type: 'upload',
      required: '请上传法人手持身份证反面',
    },
    name: { caption: '法定代表人姓名', type: 'text', required: '请输入法定代表人姓名' },
    idCarNo: {
      caption: '法定代表人身份证号码',
      type: 'text',
      required: '请输入法定代表人身份证号',
      pattern: { value: idCarNo, message: '请输入正确的身份证号' },
    },
    phone: {
      caption: '法人手机号（银行卡预留电话）',
      type: 'textNumber',
      required: '请输入法定代表人手机号',
      pattern: { value: /^1[3-9]\d{9}$/, message: '请输入正确的手机号' },
    },
  },
};

export const groups = Object.keys(fields) as LicenseGroup[];

export const ruleOf = ({ required, pattern }: LicenseField): RegisterOptions<LicenseValues> => ({
  required,
  pattern,
});

/** Whether a stored value may stay as it is. */
export const isSettled = ({ pattern }: LicenseField, value: unknown) =>
  typeof value === 'string' && value !== '' && (!pattern || pattern.value.test(value));
