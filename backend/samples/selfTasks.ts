/** What the shops check every day, week and month. Each check item and product gets its ids in each task. */

export interface SampleItem {
  /**
   * Also part of the item's lasting id: addTask joins the worksheet's name and this text, as in
   * "后厨开店检查/炸炉清洁后全景". Two items of one worksheet therefore need different texts, and a new wording
   * means a new id.
   */
  content: string;
  actionType: 'JUDGE' | 'PHOTOGRAPH' | 'GAP_FILLING' | 'NOT_ACTION';
  accentedTermTags?: string[];
  /** Named by `backend/samples/standards.ts`. */
  sopId?: string;
  /**
   * Lets an item carry settings that are not declared here. The compiler does not check their
   * spelling, and addTask copies them unchanged into the task's item.
   */
  [member: string]: unknown;
}

interface SampleWorksheet {
  name: string;
  worksheetType: 'SELF' | 'VALIDITY';
  /**
   * Absent counts as false. When true, deadlineOf gives the worksheet the task's second end, two
   * days after the regular one.
   */
  supportOverdue?: boolean;
  /**
   * SELF worksheets fill items and VALIDITY worksheets fill products; addTask turns the missing
   * one into an empty list.
   */
  categories: { name: string; items?: SampleItem[]; products?: { content: string; explain?: string }[] }[];
}

export interface SampleTask {
  taskName: string;
  /**
   * Decides the task's length: addTask sets the start 1, 7 or 30 days before the end.
   */
  taskFlag: 'DAY' | 'WEEK' | 'MONTH';
  worksheets: SampleWorksheet[];
  /** Whether its regular time is over. */
  isLate?: boolean;
  /** How many days ago it ended; the shop had submitted every second one. */
  endedBefore?: number;
}

/**
 * Spreads more last, so it can replace the default button names. As SampleItem accepts any member,
 * Omit keeps no typed names here, and the compiler lets more hold any name with any value.
 */
const judge = (content: string, more: Omit<SampleItem, 'content' | 'actionType'> = {}): SampleItem => ({
  content,
  actionType: 'JUDGE',
  normalButtonName: '合格',
  abnormalButtonName: '不合格',
  ...more,
});

/**
 * Brings all four action types together. The keys "fridge" and "fryer" have to exist in
 * `backend/samples/standards.ts`.
 */
const kitchen: SampleWorksheet = {
  name: '后厨开店检查',
  worksheetType: 'SELF',
  categories: [
    {
      name: '食品安全',
      items: [
        judge('冷藏柜温度在 0–4℃ 之间', {
          accentedTermTags: ['RED_LINE', 'NECESSARY'],
          abnormalReasons: ['温度偏高', '温度偏低', '温度计损坏'],
          abnormalMustSelectReason: true,
          afterActionRelationSopId: 'fridge',
          reportReviewStandard: '温度超出 0–4℃ 不得分；未放置温度计扣 2 分。',
        }),
        judge('原料离地离墙存放', {
          accentedTermTags: ['KEY'],
          abnormalReasons: ['未离地', '未离墙'],
          afterActionType: 'PHOTOGRAPH',
          afterActionPhotoType: 'WHEN_ABNORMAL',
          afterActionPhoneMark: true,
          afterActionPhoneAbnormalMark: '请拍下不合格的位置',
        }),
        judge('员工健康证在有效期内', {
          afterActionType: 'GAP_FILLING',
          afterActionPhotoType: 'ALL',
          afterActionInputBoxRemainderCopy: '请填写当班人数',
        }),
        {
          content: '今日需要留样的菜品以总部通知为准',
          actionType: 'NOT_ACTION',
        },
      ],
    },
    {
      name: '设备清洁',
      items: [
        {
          content: '炸炉清洁后全景',
          actionType: 'PHOTOGRAPH',
          accentedTermTags: ['NECESSARY', 'YELLOW'],
          minimumImages: 1,
          photoRemark: '照片需包含炸炉台面和滤油篮',
          sopId: 'fryer',
          hasSample: true,
        },
        {
          content: '炸油检测值（%）',
          actionType: 'GAP_FILLING',
          accentedTermTags: ['NECESSARY'],
          afterActionInputBoxRemainderCopy: '请填写极性组分检测值',
        },
        judge('排烟罩滤网清洗', { isNeedCheck: false, frequencyMark: '每周一检查，今日无需操作' }),
      ],
    },
  ],
};

/**
 * Reused under other names by the monthly task and by earlierTasks. Those copies share these
 * categories, but addTask builds new category and item objects for each task, so answers stay
 * apart.
 */
const hall: SampleWorksheet = {
  name: '前厅开店检查',
  worksheetType: 'SELF',
  supportOverdue: true,
  categories: [
    {
      name: '用餐环境',
      items: [
        judge('桌椅地面干净无油污', {
          accentedTermTags: ['NECESSARY'],
          abnormalReasons: ['地面湿滑', '桌面有油污'],
        }),
        judge('洗手间有洗手液和纸巾', { accentedTermTags: ['PENALTY'] }),
        { content: '门头灯箱', actionType: 'PHOTOGRAPH' },
      ],
    },
  ],
};

/**
 * Serves two daily tasks. It does not hold up submitTask, which submits an open VALIDITY worksheet
 * along with the task.
 */
const expiry: SampleWorksheet = {
  name: '原料效期检查',
  worksheetType: 'VALIDITY',
  categories: [
    {
      name: '冷藏',
      products: [
        { content: '原味鸡', explain: '解冻后 48 小时内用完' },
        { content: '生菜', explain: '开封后当日用完' },
      ],
    },
    { name: '酱料', products: [{ content: '番茄酱' }, { content: '沙拉酱' }] },
  ],
};

const cleaning: SampleWorksheet = {
  name: '每周深度清洁',
  worksheetType: 'SELF',
  supportOverdue: true,
  categories: [
    {
      name: '清洁',
      items: [
        judge('制冰机内壁已消毒', { accentedTermTags: ['NECESSARY', 'POSITIVE'] }),
        { content: '制冰机消毒后照片', actionType: 'PHOTOGRAPH' },
      ],
    },
  ],
};

/**
 * Loaded once for each of the eight shops, which makes 32 tasks. The late monthly one gets an end
 * at four in the morning of the day the backend starts, and two more days for late submission.
 */
export const selfTasks: SampleTask[] = [
  { taskName: '开店自检', taskFlag: 'DAY', worksheets: [kitchen, hall, expiry] },
  { taskName: '午市效期检查', taskFlag: 'DAY', worksheets: [expiry] },
  { taskName: '每周清洁', taskFlag: 'WEEK', worksheets: [cleaning] },
  { taskName: '每月设备检查', taskFlag: 'MONTH', worksheets: [{ ...hall, name: '设备检查' }], isLate: true },
];

/** A task with one worksheet of as many items as asked for. */
export const longTask = (count: number): SampleTask => ({
  taskName: `${count} 项检查`,
  taskFlag: 'DAY',
  worksheets: [
    {
      name: `${count} 项检查表`,
      worksheetType: 'SELF',
      categories: [
        { name: '检查项', items: Array.from({ length: count }, (_, index) => judge(`第 ${index + 1} 项`)) },
      ],
    },
  ],
});

/** A history long enough to be read page by page. */
export const earlierTasks = Array.from(
  { length: 23 },
  (_, index): SampleTask => ({
    taskName: `闭店自检（${index + 1}）`,
    taskFlag: 'DAY',
    worksheets: [{ ...hall, name: '闭店检查' }],
    endedBefore: 4 + Math.round(index * 1.6),
  }),
);
