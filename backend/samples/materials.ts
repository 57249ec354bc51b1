import dayjs from 'dayjs';
import { shops } from './shops';

/** What is about to expire in a shop. */
interface Material {
  id: number;
  name: string;
  expiry: Date;
}

/** The shop in which nothing expires. */
const tidyShopId = '1002';

const soon = (shopIndex: number, names: string[], first: number) =>
  names.map(
    (name, index): Material => ({
      id: 70_000 + shopIndex * 100 + first + index,
      name,
      expiry: dayjs()
        .add(2 + index * 5, 'hour')
        .startOf('hour')
        .toDate(),
    }),
  );

/** By shop: what was opened, and what is still in its packaging. */
export const materials = new Map(
  shops.map(({ shopId }, index) => [
    shopId,
    shopId === tidyShopId
      ? { opened: [], unopened: [] }
      : {
          opened: soon(index, ['生菜丝', '香辣酱'], 1),
          unopened: soon(index, ['芝士片', '鸡腿肉', '面包胚', '番茄酱'], 11),
        },
  ]),
);
