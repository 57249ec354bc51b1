import type { DiagnosisIndicator } from '../diagnosisApi';
import { disposeDataSource } from './categoryGroups';
import { FoodSafeDescMap, valueText, verdictOf } from './verdicts';

const entryOf = (indicator: DiagnosisIndicator) => {
  const entry = disposeDataSource([indicator])[0]?.additionalInfo[0];
  if (!entry) throw new Error('no entry');
  return entry;
};

const materials = JSON.stringify([
  { name: '鸡腿', rate: '1.20%', scrap_mix: 1.346 },
  { name: '面包胚', rate: 0, scrap_mix: '0.5' },
  { name: '生菜', rate: null, scrap_mix: null },
]);

test.each<
  [DiagnosisIndicator['diagnosticType'], DiagnosisIndicator['score'], object | undefined, string, string]
>([
  ['SELF_CHECK_RATE', 0, { rate: 0.8567 }, '0分', '自检任务完成率85.67%'],
  ['SELF_CHECK_RATE', undefined, { rate: undefined }, '-', '自检任务完成率0%'],
  ['ISSUE_PASS_RATE', 5, {}, '5分', '缺少相关指标数据'],
  ['PERSONNEL_MANAGEMENT_SCORE', 5, {}, '5分', '人事管理合格'],
  ['PERSONNEL_MANAGEMENT_SCORE', 0, {}, '0分', '存在门店人员与飞书不一致'],
  ['STAR_SCORE', 4, { star: 4.5 }, '4分', '综合星级得分4.50分'],
  ['SHOP_LEADER_QUALIFIED_SCORE', 5, { info: 2 }, '5分', '有店长任命书，无店长结业证书'],
  ['SHOP_LEADER_QUALIFIED_SCORE', 5, { info: '2' }, '5分', ''],
  ['PERSONNEL_TRAINING_SCORE', 2.5, { dutyStudy: 0 }, '2.5分', '无完成值班学习店助'],
  ['PERSONNEL_TRAINING_SCORE', 2.5, { dutyStudy: 1, corePostStudy: 1 }, '2.5分', ''],
  ['PERSONNEL_TRAINING_SCORE', undefined, { dutyStudy: 1 }, '-', ''],
  [
    'EXAM_INSTEAD_OF_STUDY',
    4,
    { touchRatio: 0.7, newProductExamPassRate: 0.85 },
    '4分',
    '标准触达未达80%，新品考试通过率未达90%',
  ],
  [
    'MATERIAL_COST',
    undefined,
    { info: materials },
    '鸡腿：1.35%\n面包胚：0.50%\n生菜：0.00%',
    '鸡腿：1.20%\n面包胚：0\n生菜：',
  ],
  ['MATERIAL_COST', undefined, { info: 'abc' }, '', ''],
  ['MATERIAL_COST', undefined, {}, '缺少相关指标数据', '缺少相关指标数据'],
  ['ELECTRICITY', 41, { info: 3.456 }, '41分', '3.46度'],
  ['STAFF_EFFICIENCY', 96, undefined, '96分', ''],
])(
  '%s with the score %j and %j reads "%s", "%s"',
  (diagnosticType, score, additionalInfo, value, verdict) => {
    const entry = entryOf({
      diagnosticType,
      score,
      additionalInfo: additionalInfo as Record<string, unknown>,
    });
    expect([valueText(entry), verdictOf(entry)]).toEqual([value, verdict]);
  },
);

test('only audits that took place are linked', () => {
  expect(FoodSafeDescMap({ reports: '0|123', reportsScore: '|88' })).toEqual([
    { taskId: '123', text: '线下食安稽核88分' },
  ]);
  expect(FoodSafeDescMap({ reports: '12|13' })).toEqual([]);
});

test('indicators stand under their category, in the order of the reply', () => {
  const rows = (['COST', 'STRATEGY_WORKS', 'COST'] as const).map((diagnosticCategory, score) => ({
    diagnosticCategory,
    score,
  }));
  const groups = disposeDataSource(rows).map((group) => [
    group.diagnosticCategory,
    group.additionalInfo.map(({ itemScore }) => itemScore),
  ]);
  expect(groups).toEqual([
    ['COST', [0, 2]],
    ['STRATEGY_WORKS', [1]],
  ]);
});
