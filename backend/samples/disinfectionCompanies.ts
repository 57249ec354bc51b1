/*
 * Holds three sample disinfection companies as plain data. The first serves each shop in `shops`
 * and up to seventeen of `emptyShops`; the second is paused and has two shops; the third has no
 * staff, groups, shops or status, so readers have to cope with empty lists and a missing status.
 */
import { emptyShops, shops } from './shops';

interface Company {
  id: number;
  name: string;
  address: string;
  managerName: string;
  managerPhone: string;
  urlList: string[];
  status?: string;
  /** The ids of its users; assignments leave out a company without any. */
  staffIds: number[];
  groups: { id: number; name: string }[];
  shopIds: string[];
}

/**
 * Taken once, when the module loads: a shop pushed to `shops` later doesn't reach the first
 * company.
 */
const every = shops.map(({ shopId }) => shopId);

export const companies: Company[] = [
  {
    id: 801,
    name: '洁安消杀服务有限公司',
    address: '上海市静安区共和新路100号',
    managerName: '周磊',
    managerPhone: '13800030101',
    urlList: ['/samples/business-licence.svg', '/samples/food-licence.svg'],
    status: 'NORMAL',
    staffIds: [900006],
    groups: [
      { id: 11, name: '上海' },
      { id: 12, name: '浙江' },
      { id: 13, name: '江苏' },
    ],
    shopIds: [...every, ...emptyShops.slice(0, 17).map(({ shopId }) => shopId)],
  },
  {
    id: 802,
    name: '绿盾虫害防治有限公司',
    address: '杭州市西湖区文三路20号',
    managerName: '何伟',
    managerPhone: '13800030102',
    urlList: [],
    status: 'PAUSE',
    staffIds: [900099],
    groups: [{ id: 12, name: '浙江' }],
    shopIds: ['1005', '1006'],
  },
  {
    id: 803,
    name: '新锐环境科技有限公司',
    address: '南京市鼓楼区中山路8号',
    managerName: '许静',
    managerPhone: '',
    urlList: [],
    staffIds: [],
    groups: [],
    shopIds: [],
  },
];
