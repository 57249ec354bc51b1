import { omit } from 'es-toolkit';
import type { DiagnosisIndicator } from '../diagnosisApi';

/** One line of a category; the values of its kind of indicator lie beside what all kinds share. */
export interface IndicatorEntry {
  itemScore?: number | string;
  diagnosticType?: string;
  diagnosticTypeName?: string;
  scoringFormula?: string;
  /** The service has no values for the indicator. */
  additionalInfoIsNullObj: boolean;
  [value: string]: unknown;
}

export interface CategoryGroup {
  diagnosticCategory?: string;
  additionalInfo: IndicatorEntry[];
  [field: string]: unknown;
}

export const categoryTitleMap: Readonly<Record<string, string>> = {
  CUSTOMER_SATISFACTION: '顾客满意度（65%）',
  PERSONNEL_MANAGEMENT: '人员管理（25%）',
  STRATEGY_WORKS: '助力业绩（10%）',
  COST: '成本',
};

const entryOf = ({ score, additionalInfo, ...row }: DiagnosisIndicator): IndicatorEntry => ({
  itemScore: score,
  diagnosticType: row.diagnosticType,
  diagnosticTypeName: row.diagnosticTypeName,
  scoringFormula: row.scoringFormula,
  additionalInfoIsNullObj: !!additionalInfo && Object.keys(additionalInfo).length === 0,
  ...additionalInfo,
});

/** The indicators by category, each category where its first indicator stood. */
export function disposeDataSource(rows?: readonly DiagnosisIndicator[]) {
  const groups = new Map<string | undefined, CategoryGroup>();
  for (const row of rows ?? []) {
    const { diagnosticCategory } = row;
    const group = groups.get(diagnosticCategory) ?? {
      ...omit(row, ['diagnosticType', 'diagnosticTypeName', 'score', 'scoringFormula']),
      additionalInfo: [],
    };
    group.additionalInfo.push(entryOf(row));
    groups.set(diagnosticCategory, group);
  }
  return [...groups.values()];
}
