const streets = [
  '人民路',
  '中山路',
  '解放路',
  '建设路',
  '和平路',
  '长江路',
  '黄河路',
  '文化路',
  '新华路',
  '学院路',
];

/** The number and name of a sample shop; each hundred of them has the same names. */
export const shopLabel = (id: number) =>
  `${60000 + id} ${streets[id % 10]}${Math.floor((id % 100) / 10) + 1}号店`;
