export enum AuditStatus {
  AUDITING = 100,
  AUDIT_FAIL = 200,
  AUDIT_PASS = 300,
  AUDIT_UP = 400,
}

export const TabsName = { WAIT_AUDIT: '待审批', AUDITED: '已审批' } as const;

export const tabs = [TabsName.WAIT_AUDIT, TabsName.AUDITED];

export const BillType = {
  FORECAST_ORDER: 'forecast_order',
  SHOP_SELF_REPAIR: 'shop_self_repair',
  RECEIPT: 'receipt',
} as const;

/** The titles under which bills are rejected; a receipt is rejected where it is accepted. */
export const BillTypeEnum: Record<string, string> = {
  forecast_order: '预估单驳回',
  shop_self_repair: '门店自修驳回',
};
