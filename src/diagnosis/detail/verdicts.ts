/*
 * Turns one diagnosis indicator into the texts that explain it. The verdict is chosen by
 * `diagnosticType`: a few types are settled by their score, the others by a function in a table
 * that reads the values of the entry. Material costs arrive as JSON text in `info`, which is
 * parsed anew for the verdict (targets) and for the value (waste). The links to food-safety audits
 * are built from two texts whose parts belong together by position. Types without a rule get an
 * empty text.
 */
import { clearNulls } from '@/http/sound';
import { DiagnosticTypeEnum } from '../diagnosisEnums';
import type { IndicatorEntry } from './categoryGroups';

/** What the values of an indicator mean, in words. */

const missingText = '缺少相关指标数据';

/**
 * A missing value and the number 0 both give a bare '0'; anything else gets two decimals, so 3.456
 * becomes '3.46'.
 */
const decimals = (value: unknown) => (value ? Number(value).toFixed(2) : '0');
/**
 * Expects a fraction: 0.8567 becomes '85.67'. The percent sign is added by the caller.
 */
const percent = (value: unknown) => (value ? (Number(value) * 100).toFixed(2) : '0');

/**
 * A missing score becomes NaN, which equals no number and isn't above 0, so it fails each
 * comparison below.
 */
const scoreOf = ({ itemScore }: Partial<IndicatorEntry>) => Number(itemScore);

interface Material {
  name?: string;
  /** The target. */
  rate?: number | string;
  /** What was really wasted, in percent. */
  scrap_mix?: number | string;
}

/** The materials in a text of the service; none in one that holds no list. */
const materialsOf = (info: unknown): Material[] => {
  // Malformed JSON throws in `JSON.parse`; the catch turns that into an empty list, so a bad text
  // can't break the screen.
  try {
    const materials = typeof info === 'string' && clearNulls(JSON.parse(info));
    // Null and plain values are dropped because the callers destructure each material, which would
    // throw on null.
    return Array.isArray(materials)
      ? materials.filter((material) => material && typeof material === 'object')
      : [];
  } catch {
    return [];
  }
};

export const shopLeaderDescMap: Readonly<Record<number, string>> = {
  0: '无店长任命书，无店长结业证书',
  1: '无店长任命书，有店长结业证书',
  2: '有店长任命书，无店长结业证书',
  3: '有店长任命书，有店长结业证书',
};

export const personDescMap = (entry: Partial<IndicatorEntry>) => {
  const noDuty = '无完成值班学习店助';
  const noCorePost = '存在员工入职30天以上未完成核心岗位学习鉴定';
  const score = scoreOf(entry);
  if (score === 0) return `${noDuty}，${noCorePost}`;
  if (score === 5) return '人员梯队均合格';
  // Between 0 and 5 only 2.5 has a text: one of the two requirements is unmet, and the flags below
  // tell which, the duty study first.
  if (score !== 2.5) return '';
  if (entry.dutyStudy === 0) return noDuty;
  return entry.corePostStudy === 0 ? noCorePost : '';
};

export const examDescMap = (entry: Partial<IndicatorEntry>) => {
  if (scoreOf(entry) === 5) return '以考代学均合格';
  // A missing ratio is NaN and `NaN < 0.8` is false, so it isn't reported. Exactly 0.8 passes,
  // 0.79 doesn't.
  const touched = Number(entry.touchRatio) < 0.8 ? '标准触达未达80%，' : '';
  const passed = Number(entry.newProductExamPassRate) < 0.9 ? '新品考试通过率未达90%' : '';
  return touched + passed;
};

type Verdict = (entry: IndicatorEntry) => string;

export const diagnosticDescMap: Readonly<Record<string, Verdict>> = {
  // Stays empty when there are audit scores, since `FoodSafeDescMap` puts those into its links.
  [DiagnosticTypeEnum.食安稽核]: ({ reportsScore, score }) => (reportsScore ? '' : `食安稽核${score || 0}分`),
  [DiagnosticTypeEnum.自检执行率]: ({ rate }) => `自检任务完成率${percent(rate)}%`,
  [DiagnosticTypeEnum.报告合格率]: ({ rate }) => `自检任务合格率${percent(rate)}%`,
  [DiagnosticTypeEnum.整改完成率]: ({ rate }) => `整改完成率${percent(rate)}%`,
  [DiagnosticTypeEnum.整改通过率]: ({ rate }) => `整改通过率${percent(rate)}%`,
  [DiagnosticTypeEnum.星级评分]: ({ star }) => `综合星级得分${decimals(star)}分`,
  [DiagnosticTypeEnum.礼品卡]: ({ avg }) => `日均${decimals(avg)}张`,
  [DiagnosticTypeEnum.千次]: ({ avg }) => `千次${decimals(avg)}`,
  [DiagnosticTypeEnum.店长合格分]: ({ info }) =>
    typeof info === 'number' ? (shopLeaderDescMap[info] ?? '') : '',
  [DiagnosticTypeEnum.人员梯队]: personDescMap,
  [DiagnosticTypeEnum.以考代学]: examDescMap,
  [DiagnosticTypeEnum.材料成本]: ({ info }) =>
    materialsOf(info)
      .map(({ name = '', rate = '' }) => `${name}：${rate}`)
      .join('\n'),
  [DiagnosticTypeEnum.千元用电]: ({ info }) => (info ? `${decimals(info)}度` : ''),
};

/** Says how an indicator came to its score. */
export const verdictOf = (entry: IndicatorEntry) => {
  const { diagnosticType = '', additionalInfoIsNullObj } = entry;
  // Comes before the check for missing values because this verdict needs nothing but the score.
  if (diagnosticType === DiagnosticTypeEnum.人员管理) {
    return scoreOf(entry) > 0 ? '人事管理合格' : '存在门店人员与飞书不一致';
  }
  return additionalInfoIsNullObj ? missingText : (diagnosticDescMap[diagnosticType]?.(entry) ?? '');
};

/** An indicator's score; of a material what was really wasted. */
export const valueText = ({ diagnosticType, itemScore, info, additionalInfoIsNullObj }: IndicatorEntry) => {
  // A score of 0 is a result and shows as '0分'; a missing or empty one shows as '-'.
  if (diagnosticType !== DiagnosticTypeEnum.材料成本)
    return itemScore || itemScore === 0 ? `${itemScore}分` : '-';
  if (additionalInfoIsNullObj) return missingText;
  return materialsOf(info)
    .map(({ name = '', scrap_mix }) => `${name}：${Number(scrap_mix ?? 0).toFixed(2)}%`)
    .join('\n');
};

/** An audit's report behind the food-safety score. */
interface AuditLink {
  taskId: string;
  text: string;
}

/**
 * The order is that of the parts in `reports` and `reportsScore`: online first, offline second.
 */
const audits = ['线上食安稽核', '线下食安稽核'];

/** The online and the offline audit, as far as there was one. */
export const FoodSafeDescMap = ({ reports, reportsScore }: Partial<IndicatorEntry>): AuditLink[] => {
  if (!reportsScore) return [];
  const ids = String(reports ?? '').split('|');
  const scores = String(reportsScore).split('|');
  // With reports '0|57' and scores '|92', the first id isn't above 0 and yields nothing; the
  // second yields task '57' with '线下食安稽核92分'.
  return audits.flatMap((name, position) => {
    const taskId = ids[position] ?? '';
    return Number(taskId) > 0 ? { taskId, text: `${name}${scores[position] ?? ''}分` } : [];
  });
};

export const viewLinkTextMap: Readonly<Record<string, string>> = {
  [DiagnosticTypeEnum.自检执行率]: '点击查看未完成任务',
  [DiagnosticTypeEnum.报告合格率]: '点击查看不合格报告明细',
};
