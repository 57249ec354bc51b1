/** What the task service has shops and inspectors check. Each item gets its ids in each task. */

export interface StrategySampleItem {
  worksheetItemContent: string;
  /** Sent as JSON text. */
  snap?: object;
  accentedTermTags?: string[];
  /**
   * Holds what stays beside the snap, such as sopId or issueItemSnap. Any name is accepted, so a
   * misspelt one compiles.
   */
  [member: string]: unknown;
}

export interface StrategySampleWorksheet {
  name: string;
  type: 'SELF' | 'VALIDITY' | 'PATROL';
  supportOverdue?: boolean;
  /**
   * VALIDITY worksheets list their products as items too, unlike `backend/samples/selfTasks.ts`,
   * which keeps a separate products list.
   */
  categories: { name: string; items: StrategySampleItem[] }[];
}

/**
 * The second key is unqualifiedButtonName, not abnormalButtonName as in
 * `backend/samples/selfTasks.ts`. In this file abnormalButtonName occurs only within
 * reviewItemSnap.
 */
const buttons = { normalButtonName: '合格', unqualifiedButtonName: '不合格' };

type More = Omit<StrategySampleItem, 'worksheetItemContent' | 'snap'>;

/**
 * Settings go to two places: those in snap end up inside the nested object, those in more beside
 * it on the item. Each is spread last and so wins over the defaults. Tags belong in more; put into
 * snap they would disappear into its JSON text.
 */
const judge = (worksheetItemContent: string, snap = {}, more: More = {}): StrategySampleItem => ({
  worksheetItemContent,
  snap: { actionType: 'JUDGE', ...buttons, ...snap },
  ...more,
});

/**
 * Without a photoRemark the snap holds undefined, which JSON text leaves out, so the item about
 * the light box is sent with nothing but its actionType.
 */
const photo = (worksheetItemContent: string, photoRemark?: string, more: More = {}): StrategySampleItem => ({
  worksheetItemContent,
  snap: { actionType: 'PHOTOGRAPH', photoRemark },
  ...more,
});

const text = (worksheetItemContent: string, fillRemark?: string, more: More = {}): StrategySampleItem => ({
  worksheetItemContent,
  snap: { actionType: 'GAP_FILLING', fillRemark },
  ...more,
});

/**
 * Spreading this copies a reference, so the items marked with it all hold the same array. Replace
 * an item's tags instead of changing them in place.
 */
const necessary = { accentedTermTags: ['NECESSARY'] };

/**
 * The first category shows the three values of afterActionMethod, one per item. A standard is
 * named in two ways: "fridge" inside the snap, for the follow-up, and "fryer" on the item itself.
 */
const kitchen: StrategySampleWorksheet = {
  name: '后厨检查表',
  type: 'SELF',
  categories: [
    {
      name: '食品安全',
      items: [
        judge(
          '冷藏柜温度在 0–4℃ 之间',
          {
            unqualifiedReasons: ['温度偏高', '温度偏低', '温度计损坏'],
            unqualifiedMustSelectReason: true,
            afterActionType: 'GAP_FILLING',
            afterActionMethod: 'ALL',
            afterActionInputBoxRemainderCopy: '请填写温度',
            afterActionRelationSopId: 'fridge',
            scoringStandard: '温度超出 0–4℃ 不得分；未放置温度计扣 2 分。',
          },
          { accentedTermTags: ['RED_LINE', 'NECESSARY'] },
        ),
        judge(
          '原料离地离墙存放',
          {
            unqualifiedReasons: ['未离地', '未离墙'],
            afterActionType: 'PHOTOGRAPH',
            afterActionMethod: 'WHEN_ABNORMAL',
            afterActionPhotoMark: true,
            afterActionPhotoUnqualifiedMark: '请拍下不合格的位置',
          },
          { accentedTermTags: ['KEY'] },
        ),
        judge('操作台已消毒', { afterActionType: 'PHOTOGRAPH', afterActionMethod: 'WHEN_NORMAL' }),
      ],
    },
    {
      name: '设备清洁',
      items: [
        photo('炸炉清洁后全景', '照片需包含炸炉台面和滤油篮', {
          accentedTermTags: ['NECESSARY', 'YELLOW'],
          sopId: 'fryer',
          hasSample: true,
        }),
        text('炸油检测值（%）', '请填写极性组分检测值', necessary),
        judge('排烟罩滤网清洗', {}, { isNeedCheck: false, frequencyMark: '每周一检查' }),
      ],
    },
  ],
};

const hall: StrategySampleWorksheet = {
  name: '前厅检查表',
  type: 'SELF',
  categories: [
    {
      name: '用餐环境',
      items: [
        judge('桌椅地面干净无油污', { unqualifiedReasons: ['地面湿滑', '桌面有油污'] }, necessary),
        photo('门头灯箱'),
      ],
    },
  ],
};

/**
 * These items have no snap, so code that reads one has to allow for its absence.
 */
const expiry: StrategySampleWorksheet = {
  name: '效期检查表',
  type: 'VALIDITY',
  categories: [
    {
      name: '冷藏',
      items: [
        { worksheetItemContent: '原味鸡', remark: '解冻后 48 小时内用完' },
        { worksheetItemContent: '生菜', remark: '开封后当日用完' },
      ],
    },
    { name: '酱料', items: [{ worksheetItemContent: '番茄酱' }] },
  ],
};

/**
 * Objects with a reason, where the self-check items above list plain strings.
 */
const patrolReasons = { unqualifiedReasons: [{ reason: '未执行' }, { reason: '执行不到位' }] };

/**
 * Puts three parts on an item: the check in snap, the caller's issueItemSnap as given, and a fixed
 * reviewItemSnap. The kind of check is stored under type here, not actionType. Another scoreMax in
 * snap leaves the review's 10 as it is.
 */
const patrolJudge = (
  worksheetItemContent: string,
  issueItemSnap: object,
  snap = {},
  more: More = {},
): StrategySampleItem => ({
  worksheetItemContent,
  snap: { type: 'JUDGE', ...buttons, ...patrolReasons, scoreMax: 10, displayScore: true, ...snap },
  issueItemSnap,
  reviewItemSnap: {
    type: 'MANUAL_JUDGMENT',
    normalButtonName: '属实',
    abnormalButtonName: '不属实',
    scoreMax: 10,
    abnormalReasons: ['照片不清晰', '判断有误'],
    standard: '以照片为准',
  },
  ...more,
});

/**
 * Shows three values of issueType and three kinds of review. An item that needs another review
 * replaces the whole reviewItemSnap by spreading over the result of patrolJudge. The item with
 * type SCORE still keeps the buttons and reasons of a judgement. All patrol worksheets share this
 * one list, so a change made through one appears in the others.
 */
const safety: StrategySampleWorksheet['categories'] = [
  {
    name: '食品安全',
    items: [
      patrolJudge(
        '生熟分开存放',
        { issueType: 'SHOP_ISSUE', reformEnable: true },
        { unqualifiedMustSelectReason: true },
        { accentedTermTags: ['RED_LINE', 'NECESSARY'] },
      ),
      patrolJudge(
        '洗手池有洗手液',
        { issueType: 'AT_ONCE_ISSUE', reformEnable: true, reformMustUpload: false },
        {},
        necessary,
      ),
      patrolJudge('垃圾桶加盖', { issueType: 'SELECT_ISSUE', reformEnable: true }, { displayScore: false }),
    ],
  },
  {
    name: '服务',
    items: [
      {
        ...patrolJudge('出餐速度', { issueType: 'SHOP_ISSUE', reformEnable: true }, { type: 'SCORE' }),
        reviewItemSnap: {
          type: 'MANUAL_SCORING',
          normalButtonName: '合格',
          abnormalButtonName: '不合格',
          scoreMax: 10,
          displayScore: true,
        },
      },
      { ...patrolJudge('员工着装', {}), reviewItemSnap: { type: 'NO_REVIEWS_NEEDED' } },
    ],
  },
];

/** What an inspector checks on a worksheet. */
export const patrolWorksheet = (name: string): StrategySampleWorksheet => ({
  name,
  type: 'PATROL',
  categories: safety,
});

export interface StrategySelfSample {
  taskName: string;
  worksheets: StrategySampleWorksheet[];
  /** Whether its regular time is over. */
  isLate?: boolean;
  /** Daily when absent. */
  cycle?: 'DAILY' | 'WEEKLY' | 'MONTHLY' | 'QUARTERLY';
  /** How many of the worksheets the shop has to choose before; all of them stand without it. */
  mustCount?: number;
  /** The shop has submitted it. */
  isDone?: boolean;
}

/** A worksheet of as many items as asked for. */
const long = (count: number): StrategySampleWorksheet => ({
  name: `${count} 项检查表`,
  type: 'SELF',
  categories: [
    { name: '检查项', items: Array.from({ length: count }, (_, index) => judge(`第 ${index + 1} 项`)) },
  ],
});

/**
 * The late task sets supportOverdue on a copy, so kitchen stays unchanged for the other tasks; as
 * hall lacks it, one task shows both cases. The monthly task offers three worksheets, of which the
 * shop has to choose two.
 */
export const strategySelfTasks: StrategySelfSample[] = [
  { taskName: '策略自检', worksheets: [kitchen, hall, expiry] },
  { taskName: '逾期策略自检', worksheets: [{ ...kitchen, supportOverdue: true }, hall], isLate: true },
  { taskName: '300 项策略自检', worksheets: [long(300)] },
  { taskName: '无检查表的自检', worksheets: [], isDone: true },
  { taskName: '20 项策略自检', worksheets: [long(20)] },
  { taskName: '每周大扫除', worksheets: [hall], cycle: 'WEEKLY' },
  { taskName: '每月设备保养', worksheets: [kitchen, hall, long(20)], cycle: 'MONTHLY', mustCount: 2 },
  { taskName: '季度消防检查', worksheets: [hall], cycle: 'QUARTERLY' },
  { taskName: '已提交的自检', worksheets: [hall], isDone: true },
];
