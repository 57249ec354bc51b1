/**
 * Supplies the shops that the sample backend works with, and the tree of organisations above them.
 * The two are linked by groupId, which holds the id of an organisation at the tree's lowest level.
 * The eight ordinary shops get self-check tasks when the backend loads, while the 3000 generated
 * ones get none and belong to a single sample user.
 */
interface SampleShop {
  shopId: string;
  shopName: string;
  /** The organisation that the shop belongs to. */
  groupId: number;
  /** Whether the shop takes part in the newer variants of features. */
  gray: boolean;
}

export const shops: SampleShop[] = [
  { shopId: '1001', shopName: '上海南京东路店', groupId: 111, gray: true },
  { shopId: '1002', shopName: '上海徐家汇店', groupId: 111, gray: false },
  { shopId: '1003', shopName: '上海五角场店', groupId: 112, gray: true },
  { shopId: '1004', shopName: '上海张江店', groupId: 112, gray: true },
  { shopId: '1005', shopName: '杭州武林路店', groupId: 121, gray: true },
  { shopId: '1006', shopName: '杭州滨江店', groupId: 121, gray: false },
  { shopId: '1007', shopName: '南京新街口店', groupId: 131, gray: true },
  { shopId: '1008', shopName: '苏州观前街店', groupId: 131, gray: true },
];

/** Shops without anything to do, for lists that must bear many. */
export const emptyShops: SampleShop[] = Array.from({ length: 3000 }, (_, index) => ({
  shopId: String(50001 + index),
  shopName: `第${index + 1}家门店`,
  groupId: 112,
  gray: false,
}));

export interface Organisation {
  id: number;
  name: string;
  headNickname?: string;
  children?: Organisation[];
}

/**
 * Each groupId used above has its node here: 111 and 112 under 11, 121 under 12, 131 under 13. The
 * list itself holds just the top node, so a search has to descend through children.
 */
export const organisations: Organisation[] = [
  {
    id: 1,
    name: '华东大区',
    headNickname: '周敏',
    children: [
      {
        id: 11,
        name: '上海',
        headNickname: '李强',
        children: [
          { id: 111, name: '浦西组', headNickname: '陈晨' },
          { id: 112, name: '浦东组', headNickname: '' },
        ],
      },
      { id: 12, name: '浙江', children: [{ id: 121, name: '杭州组', headNickname: '何静' }] },
      { id: 13, name: '江苏', children: [{ id: 131, name: '苏南组' }] },
    ],
  },
];
