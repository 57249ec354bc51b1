/** The codes that the records of self-check tasks carry. */

export type CodeOf<Codes> = Codes[keyof Codes];

/** Marks on a check item. */
export const Tag = {
  Key: 'KEY',
  /** Has to be answered, with at least `minimumImages` photos. */
  Necessary: 'NECESSARY',
  Penalty: 'PENALTY',
  RedLine: 'RED_LINE',
  Yellow: 'YELLOW',
  Positive: 'POSITIVE',
} as const;
export type Tag = CodeOf<typeof Tag>;

export const TaskStatus = {
  Completed: 'COMPLETED',
  Create: 'CREATE',
  /** Late, but still open. */
  Expired: 'EXPIRED',
  InProgress: 'IN_PROGRESS',
  /** Closed for good. */
  Overdue: 'OVERDUE',
} as const;
export type TaskStatus = CodeOf<typeof TaskStatus>;

/** What a check item, or its follow-up, asks for. */
export const ActionType = {
  GapFilling: 'GAP_FILLING',
  Judge: 'JUDGE',
  NotAction: 'NOT_ACTION',
  Photograph: 'PHOTOGRAPH',
} as const;
export type ActionType = CodeOf<typeof ActionType>;

/** After which judgement the follow-up applies. */
export const AfterActionPhotoType = {
  All: 'ALL',
  WhenAbnormal: 'WHEN_ABNORMAL',
  WhenNormal: 'WHEN_NORMAL',
} as const;
export type AfterActionPhotoType = CodeOf<typeof AfterActionPhotoType>;

/** Whether photos may come from the phone's album. */
export const AllowUploadSystemFile = {
  Allow: 'ALLOW',
  /** As the system configuration `ALLOW_ALBUM` says. */
  FollowingSystem: 'FOLLOWING_SYSTEM',
  NotAllow: 'NOT_ALLOW',
} as const;
export type AllowUploadSystemFile = CodeOf<typeof AllowUploadSystemFile>;

export const FileType = {
  Excel: 'EXCEL',
  Img: 'IMG',
  PDF: 'PDF',
  Video: 'VIDEO',
} as const;
export type FileType = CodeOf<typeof FileType>;

export const ExpirationTimeStatus = {
  PastDue: 'PAST_DUE',
  TodayPastDue: 'TODAY_PAST_DUE',
  Valid: 'VALID',
} as const;
export type ExpirationTimeStatus = CodeOf<typeof ExpirationTimeStatus>;

/** State of a product on an expiry worksheet. */
export const ValidityDtoStatus = {
  Filled: 'FILLED',
  NotFilled: 'NOT_FILLED',
  Stockout: 'STOCKOUT',
  Unsold: 'UNSOLD',
} as const;
export type ValidityDtoStatus = CodeOf<typeof ValidityDtoStatus>;

export const WorksheetType = {
  Patrol: 'PATROL',
  Self: 'SELF',
  /** Expiry dates of products. */
  Validity: 'VALIDITY',
} as const;
export type WorksheetType = CodeOf<typeof WorksheetType>;

export const ReformStatus = {
  Expired: 'EXPIRED',
  Pass: 'PASS',
  ReformFeedback: 'REFORM_FEEDBACK',
  WaitAudit: 'WAIT_AUDIT',
} as const;
export type ReformStatus = CodeOf<typeof ReformStatus>;

export const ConfigType = {
  AllCategoryScore: 'ALL_CATEGORY_SCORE',
  ReportScore: 'REPORT_SCORE',
  WorksheetScore: 'WORKSHEET_SCORE',
} as const;
export type ConfigType = CodeOf<typeof ConfigType>;

/** How far a worksheet has come. */
export const DataStatus = {
  Reviewed: 'REVIEWED',
  Submitted: 'SUBMITTED',
  UnSubmitted: 'UN_SUBMITTED',
} as const;
export type DataStatus = CodeOf<typeof DataStatus>;

export const ReportReviewMethod = {
  ManualJudgment: 'MANUAL_JUDGMENT',
  ManualScoring: 'MANUAL_SCORING',
  NoReviewsNeeded: 'NO_REVIEWS_NEEDED',
} as const;
export type ReportReviewMethod = CodeOf<typeof ReportReviewMethod>;

export const ReportReviewScoreType = {
  AddScore: 'ADD_SCORE',
  ReduceScore: 'REDUCE_SCORE',
} as const;
export type ReportReviewScoreType = CodeOf<typeof ReportReviewScoreType>;
