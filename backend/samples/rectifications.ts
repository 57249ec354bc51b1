/** What every shop has to put right, or has. */
export interface RectificationSample {
  /** The kind of check that found it: "SELF", "NORMAL", … */
  kind: string;
  /**
   * Stated outright, not worked out from daysLeft: one sample below has -1 days left and is still
   * AUDITING.
   */
  status: 'WAITING_START' | 'AUDITING' | 'EXPIRED' | 'COMPLETED' | 'CANCELED';
  item: string;
  /**
   * May be empty: the sample about the wet floor lists no reason and explains itself through
   * otherReason alone.
   */
  reasons: string[];
  otherReason?: string;
  remark?: string;
  /**
   * A sample can carry several at once, such as RED_LINE with NECESSARY.
   */
  tags?: string[];
  /** The shop's answer was refused before. */
  wasRejected?: boolean;
  /** Days until the deadline. */
  daysLeft?: number;
  /**
   * Independent of wasRejected: one sample below has both, another has isLoop alone.
   */
  isLoop?: boolean;
  mustUpload?: boolean;
  /**
   * Independent of mustUpload: the first sample combines NOT_ALLOW with mustUpload, while another
   * sets mustUpload and leaves this out. No sample uses FOLLOWING_SYSTEM.
   */
  allowAlbum?: 'ALLOW' | 'NOT_ALLOW' | 'FOLLOWING_SYSTEM';
  hasPhoto?: boolean;
  /** What the shop's staff has to learn, and how far they are, one after the other. */
  study?: { project: string; progress: string[] };
}

/**
 * Keyed by a sample's kind. Both are plain strings, so the compiler does not notice a kind that
 * has no name here; add the two together.
 */
export const taskNames: Record<string, string> = {
  SELF: '每日自检',
  NORMAL: '到店巡检',
  VIDEO: '视频云巡检',
  AI: 'AI巡检',
  DIAGNOSTIC: '诊断巡检',
  FOOD_SAFETY_NORMAL: '食安线下稽核',
  FOOD_SAFETY_VIDEO: '食安线上稽核',
  FOOD_SAFETY_ARRIVE_SHOP: '食安稽核到店辅导',
};

/**
 * No entry names a shop, because each stands for every shop. WAITING_START and AUDITING come with
 * several combinations of the optional fields, while EXPIRED, COMPLETED and CANCELED have one
 * entry each. Deadlines are relative, so the entries do not age: 1 leaves one day, -3 is three
 * days past.
 */
export const rectifications: RectificationSample[] = [
  {
    kind: 'NORMAL',
    status: 'WAITING_START',
    item: '冷藏柜内食品加盖存放，生熟分开',
    reasons: ['未加盖', '生熟混放'],
    remark: '第二层有未加盖的腌制鸡翅，请当天处理并拍照。',
    tags: ['RED_LINE', 'NECESSARY'],
    mustUpload: true,
    allowAlbum: 'NOT_ALLOW',
    hasPhoto: true,
    study: {
      project: '食品储存规范',
      progress: ['WAITING_COMPLETE', 'COMPLETED', 'EXPIRED_WAITING_COMPLETE'],
    },
  },
  {
    kind: 'NORMAL',
    status: 'WAITING_START',
    item: '洗手池配备洗手液和干手纸',
    reasons: ['洗手液用完未补充'],
    tags: ['KEY'],
    wasRejected: true,
    isLoop: true,
    daysLeft: 1,
  },
  {
    kind: 'SELF',
    status: 'WAITING_START',
    item: '地面无积水、无油污',
    reasons: [],
    otherReason: '炸炉旁地漏返水',
    allowAlbum: 'ALLOW',
    study: { project: '闭店清洁流程', progress: ['COMPLETED', 'EXPIRED_COMPLETE'] },
  },
  {
    kind: 'VIDEO',
    status: 'WAITING_START',
    item: '员工按规定佩戴口罩和工帽',
    reasons: ['未佩戴口罩'],
    tags: ['YELLOW', 'PENALTY'],
    hasPhoto: true,
    study: { project: '员工仪容仪表', progress: ['WAITING_COMPLETE'] },
  },
  { kind: 'AI', status: 'WAITING_START', item: '垃圾桶加盖', reasons: ['垃圾桶未加盖'], hasPhoto: true },
  {
    kind: 'FOOD_SAFETY_VIDEO',
    status: 'WAITING_START',
    item: '原料效期标签清晰完整',
    reasons: ['标签缺失'],
    tags: ['RED_LINE'],
    mustUpload: true,
  },
  {
    kind: 'NORMAL',
    status: 'AUDITING',
    item: '炸炉滤油记录填写完整',
    reasons: ['漏填'],
    tags: ['NECESSARY'],
    isLoop: true,
  },
  { kind: 'SELF', status: 'AUDITING', item: '灭火器在有效期内', reasons: ['已过检验日期'], hasPhoto: true },
  {
    kind: 'VIDEO',
    status: 'AUDITING',
    item: '收银台无私人物品',
    reasons: ['放有水杯'],
    remark: '连续两次被提醒',
    wasRejected: true,
  },
  { kind: 'DIAGNOSTIC', status: 'AUDITING', item: '高峰时段排班充足', reasons: ['午高峰缺一人'] },
  {
    kind: 'FOOD_SAFETY_NORMAL',
    status: 'AUDITING',
    item: '食品接触面涂抹检测合格',
    reasons: ['菌落总数超标'],
    tags: ['POSITIVE'],
    daysLeft: -1,
  },
  {
    kind: 'FOOD_SAFETY_ARRIVE_SHOP',
    status: 'AUDITING',
    item: '店长掌握效期管理要求',
    reasons: ['考核未通过'],
    study: {
      project: '效期管理',
      progress: ['NO_COMPLETED', 'COMPLETED', 'WAITING_SEND', 'WAITING_COMPLETE'],
    },
  },
  { kind: 'AI', status: 'AUDITING', item: '后门保持关闭', reasons: ['后门敞开'] },
  { kind: 'NORMAL', status: 'EXPIRED', item: '门头灯箱完好', reasons: ['灯管损坏'], daysLeft: -3 },
  { kind: 'SELF', status: 'COMPLETED', item: '晨检记录完整', reasons: ['缺少签字'] },
  { kind: 'VIDEO', status: 'CANCELED', item: '餐台及时清理', reasons: ['餐盘堆积'] },
];
