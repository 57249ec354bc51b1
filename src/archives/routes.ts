import '@/shell/routes/params';

/** Month and year of the oil records; a month as the service has named it. */
interface OilMonth {
  vestingYear: number;
  vestingMonth: number | string;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    License: undefined;
    Certification: undefined;
    /** The address of a picture. */
    CertificationExample: { url: string };
    DisinfectionReport: undefined;
    OilRecordList: undefined;
    OilRecordListStrategy: undefined;
    OilRecordDetailSheet: OilMonth;
    OilRecordDetailSheetStrategy: OilMonth;
    ERPEntry: undefined;
  }
}
