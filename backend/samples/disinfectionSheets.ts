/** The worksheets of disinfection. Each check item gets an id of its own in each task. */

export interface SampleItem {
  worksheetItemContent: string;
  itemType: 'JUDGE' | 'SCORE';
  scoreType: 'ADD_SCORE' | 'REDUCE_SCORE';
  /**
   * The highest and lowest points an item can bring: 10 and 0 for one that earns, 5 and -5 for one
   * that loses.
   */
  scoreMax: number;
  scoreMin: number;
  accentedTermTags?: string[];
  nonconformityReasons?: string[];
  /**
   * Lets an item carry members not declared above, such as `sopId` or `notQualifiedMustUpload`.
   * The price is that a misspelt name compiles too, and that such a member reads as `unknown`.
   */
  [member: string]: unknown;
}

export interface SampleSheet {
  worksheetId: number;
  worksheetName: string;
  categories: { worksheetCategoryId: number; worksheetCategoryName: string; items: SampleItem[] }[];
}

type More = Partial<SampleItem>;

/** A passed item earns its points. */
const earning = { scoreType: 'ADD_SCORE', scoreMax: 10, scoreMin: 0 } as const;
/** A failed item loses points. */
const losing = { scoreType: 'REDUCE_SCORE', scoreMax: 5, scoreMin: -5 } as const;

/**
 * Starts from an item that earns 0 to 10 points and spreads `more` last, so whatever the caller
 * gives wins. With `losing`, all three score members are replaced together: REDUCE_SCORE, 5 and
 * -5.
 */
const judge = (worksheetItemContent: string, more: More = {}): SampleItem => ({
  worksheetItemContent,
  itemType: 'JUDGE',
  ...earning,
  ...more,
});
/**
 * `itemType` comes after the spread because `judge` has already set it to JUDGE; the other way
 * round the item would stay a JUDGE.
 */
const score = (worksheetItemContent: string, more: More = {}): SampleItem => ({
  ...judge(worksheetItemContent, more),
  itemType: 'SCORE',
});

/**
 * Category ids are the worksheet's id with one more digit, here 5011 and 5012. `longSheet` counts
 * from 5040 to 5049, so ids stay distinct across the four worksheets.
 */
export const kitchen: SampleSheet = {
  worksheetId: 501,
  worksheetName: '后厨虫害检查表',
  categories: [
    {
      worksheetCategoryId: 5011,
      worksheetCategoryName: '虫害痕迹',
      items: [
        judge('后厨未发现蟑螂活体', {
          accentedTermTags: ['RED_LINE', 'NECESSARY'],
          nonconformityReasons: ['灶台下方', '冷柜压缩机旁', '下水道口'],
          mustChooseNonconformityReasons: true,
          notQualifiedMustUpload: true,
          treatmentSelected: true,
          reportDisplayScore: true,
          sopId: 'fridge',
          scoringStandard: '发现一只活体即不合格。',
        }),
        judge('未发现鼠迹（粪便、啃咬、油印）', {
          ...losing,
          accentedTermTags: ['NECESSARY'],
          nonconformityReasons: ['粪便', '啃咬痕迹', '油印'],
          treatmentSelected: true,
          reportDisplayScore: true,
        }),
        score('飞虫密度', { scoringStandard: '每发现一处聚集扣 2 分。' }),
      ],
    },
    {
      worksheetCategoryId: 5012,
      worksheetCategoryName: '防护设施',
      items: [
        judge('挡鼠板高度不低于 60 厘米且无缺口', {
          qualifiedButtonName: '完好',
          notQualifiedButtonName: '破损',
          qualifiedMustUpload: true,
          sopId: 'fryer',
        }),
        score('灭蝇灯数量和位置', { ...losing, nonconformityReasons: ['数量不足', '位置不当', '未通电'] }),
      ],
    },
  ],
};

export const hall: SampleSheet = {
  worksheetId: 502,
  worksheetName: '前厅虫害检查表',
  categories: [
    {
      worksheetCategoryId: 5021,
      worksheetCategoryName: '就餐区',
      items: [
        judge('桌椅缝隙无虫害痕迹', { nonconformityReasons: ['卡座缝隙', '地面缝隙'] }),
        judge('绿植无飞虫', losing),
        score('垃圾桶加盖并及时清理'),
      ],
    },
  ],
};

export const sealing: SampleSheet = {
  worksheetId: 503,
  worksheetName: '结构消杀验收表',
  categories: [
    {
      worksheetCategoryId: 5031,
      worksheetCategoryName: '孔洞封堵',
      items: [
        judge('管道穿墙处已封堵', { accentedTermTags: ['KEY'], treatmentSelected: true }),
        judge('吊顶检修口密闭'),
        score('地漏防虫网完好', losing),
      ],
    },
  ],
};

/** As many items as the largest worksheets have. */
export const longSheet: SampleSheet = {
  worksheetId: 504,
  worksheetName: '全店逐点检查表',
  categories: Array.from({ length: 10 }, (_, area) => ({
    worksheetCategoryId: 5040 + area,
    worksheetCategoryName: `第${area + 1}区`,
    items: Array.from({ length: 30 }, (_, point) => {
      const content = `第${area + 1}区${point + 1}号点位无虫害痕迹`;
      // The remainder is 0 for points 0, 3, 6 and so on to 27, so each area has 10 SCORE items and
      // 20 JUDGE items; the whole sheet has 300 items, 100 of them SCORE.
      return point % 3 ? judge(content, { nonconformityReasons: ['活体', '尸体', '粪便'] }) : score(content);
    }),
  })),
};

/**
 * The sample tasks refer to these same objects, and `kitchen` serves two of them. What differs by
 * task, such as an item's id or result, has to go on a copy.
 */
export const sheets = [kitchen, hall, sealing, longSheet];
