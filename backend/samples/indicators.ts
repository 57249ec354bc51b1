/** The indicators of every diagnosis; the values tell apart what the app words by kind. */

interface SampleIndicator {
  diagnosticCategory: 'CUSTOMER_SATISFACTION' | 'PERSONNEL_MANAGEMENT' | 'STRATEGY_WORKS' | 'COST';
  /**
   * Occurs once each in the list. As it is a plain string, the compiler doesn't notice a misspelt
   * one.
   */
  diagnosticType: string;
  diagnosticTypeName: string;
  /**
   * Absent is not the same as 0: ISSUE_PASS_RATE and MATERIAL_COST have no score, while
   * PERSONNEL_MANAGEMENT_SCORE has a score of 0. A plain truth test would mix them up.
   */
  score?: number;
  scoringFormula?: string;
  /**
   * Its shape depends on `diagnosticType`, so a reader has to check the type first. Rates are
   * fractions, 0.8567 being 85.67%. Lists come as one string, with "|" between the reports of
   * FOOD_SAFETY and a comma between the tasks of SELF_CHECK_RATE. It can be an empty object, or
   * absent as for STAFF_EFFICIENCY.
   */
  additionalInfo?: object;
}

/**
 * Goes into MATERIAL_COST as JSON text, so `info` has to be parsed there, whereas for ELECTRICITY
 * the same member is a number. `rate` is text with its percent sign, `scrap_mix` an unrounded
 * number.
 */
const materials = [
  { name: '鸡腿', rate: '1.20%', scrap_mix: 1.346 },
  { name: '面包胚', rate: '0.80%', scrap_mix: 0.5 },
];

/**
 * Entries of one category stand next to each other; keep a new one beside its own kind, in case a
 * reader relies on the order.
 */
export const indicators: SampleIndicator[] = [
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'FOOD_SAFETY',
    diagnosticTypeName: '食安稽核',
    score: 30,
    scoringFormula: '线上稽核得分 × 40% + 线下稽核得分 × 60%，低于 60 分不得分。',
    // The score is told of a shop without reports.
    additionalInfo: { reports: '8101|8102', reportsScore: '92|88', score: 75 },
  },
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'SELF_CHECK_RATE',
    diagnosticTypeName: '自检执行率',
    score: 8.5,
    additionalInfo: { rate: 0.8567, tasks: '8201,8202' },
  },
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'REPORT_QUALIFIED_RATE',
    diagnosticTypeName: '报告合格率',
    score: 9,
    additionalInfo: { rate: 0.9, reports: '8203' },
  },
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'ISSUE_COMPLETE_RATE',
    diagnosticTypeName: '整改完成率',
    score: 5,
    additionalInfo: { rate: 1 },
  },
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'ISSUE_PASS_RATE',
    diagnosticTypeName: '整改通过率',
    additionalInfo: {},
  },
  {
    diagnosticCategory: 'CUSTOMER_SATISFACTION',
    diagnosticType: 'STAR_SCORE',
    diagnosticTypeName: '星级评分',
    score: 4,
    additionalInfo: { star: 4.5 },
  },
  {
    diagnosticCategory: 'PERSONNEL_MANAGEMENT',
    diagnosticType: 'SHOP_LEADER_QUALIFIED_SCORE',
    diagnosticTypeName: '店长合格分',
    score: 5,
    additionalInfo: { info: 2 },
  },
  {
    diagnosticCategory: 'PERSONNEL_MANAGEMENT',
    diagnosticType: 'PERSONNEL_MANAGEMENT_SCORE',
    diagnosticTypeName: '人员管理',
    score: 0,
    additionalInfo: {},
  },
  {
    diagnosticCategory: 'PERSONNEL_MANAGEMENT',
    diagnosticType: 'PERSONNEL_TRAINING_SCORE',
    diagnosticTypeName: '人员梯队',
    score: 2.5,
    additionalInfo: { dutyStudy: 1, corePostStudy: 0 },
  },
  {
    diagnosticCategory: 'PERSONNEL_MANAGEMENT',
    diagnosticType: 'EXAM_INSTEAD_OF_STUDY',
    diagnosticTypeName: '以考代学',
    score: 3,
    additionalInfo: { touchRatio: 0.7, newProductExamPassRate: 0.85 },
  },
  {
    diagnosticCategory: 'STRATEGY_WORKS',
    diagnosticType: 'T_GIFT_CARD',
    diagnosticTypeName: '礼品卡',
    score: 4,
    additionalInfo: { avg: 3.2 },
  },
  {
    diagnosticCategory: 'STRATEGY_WORKS',
    diagnosticType: 'THOUSAND_TIMES',
    diagnosticTypeName: '千次',
    score: 3,
    additionalInfo: { avg: 12.75 },
  },
  {
    diagnosticCategory: 'COST',
    diagnosticType: 'MATERIAL_COST',
    diagnosticTypeName: '材料成本',
    additionalInfo: { info: JSON.stringify(materials) },
  },
  {
    diagnosticCategory: 'COST',
    diagnosticType: 'STAFF_EFFICIENCY',
    diagnosticTypeName: '人员效率',
    score: 96,
  },
  {
    diagnosticCategory: 'COST',
    diagnosticType: 'ELECTRICITY',
    diagnosticTypeName: '千元用电',
    score: 41,
    additionalInfo: { info: 41.256 },
  },
];
