/** Where the shops stand and what is around them: for maps, and for signing in on the spot. */

interface Spot {
  latitude: number;
  longitude: number;
}

interface ShopPlace extends Partial<Spot> {
  shopId: string;
  address: string;
  phone?: string;
}

const areas = {
  南京东路: { street: '上海市黄浦区南京东路', citycode: '021', latitude: 31.2379, longitude: 121.4797 },
  徐家汇: { street: '上海市徐汇区肇嘉浜路', citycode: '021', latitude: 31.193, longitude: 121.437 },
  五角场: { street: '上海市杨浦区淞沪路', citycode: '021', latitude: 31.299, longitude: 121.514 },
  张江: { street: '上海市浦东新区张江路', citycode: '021', latitude: 31.203, longitude: 121.59 },
  武林路: { street: '杭州市拱墅区武林路', citycode: '0571', latitude: 30.266, longitude: 120.161 },
  滨江: { street: '杭州市滨江区江南大道', citycode: '0571', latitude: 30.208, longitude: 120.211 },
  新街口: { street: '南京市秦淮区中山南路', citycode: '025', latitude: 32.042, longitude: 118.784 },
  观前街: { street: '苏州市姑苏区观前街', citycode: '0512', latitude: 31.311, longitude: 120.627 },
  // Where a map begins that knows no place yet.
  西单: { street: '北京市西城区西长安街', citycode: '010', latitude: 39.91095, longitude: 116.37296 },
};

const shopIn = (shopId: string, area: keyof typeof areas, houseNumber: number): ShopPlace => {
  const { street, latitude, longitude } = areas[area];
  return {
    shopId,
    address: `${street}${houseNumber}号`,
    phone: `0${shopId}-6688${shopId}`,
    latitude,
    longitude,
  };
};

export const shopPlaces: ShopPlace[] = [
  shopIn('1001', '南京东路', 300),
  shopIn('1002', '徐家汇', 1000),
  shopIn('1003', '五角场', 100),
  shopIn('1004', '张江', 500),
  shopIn('1005', '武林路', 200),
  shopIn('1006', '滨江', 366),
  // Nobody has entered this shop's phone number yet, nor the next one's coordinates.
  { ...shopIn('1007', '新街口', 50), phone: undefined },
  { ...shopIn('1008', '观前街', 80), latitude: undefined, longitude: undefined },
];

export const placeOf = (shopId: unknown) => shopPlaces.find((place) => place.shopId === String(shopId));

/** Every other shop belongs to the brand itself. */
export const shopTypeOf = (shopId: unknown) => (Number(shopId) % 2 ? 'DIRECT' : 'JOIN');

const metresToADegree = 111_195;

export const moved = ({ latitude, longitude }: Spot, east: number, north: number): Spot => ({
  latitude: latitude + north / metresToADegree,
  longitude: longitude + east / metresToADegree / Math.cos((latitude * Math.PI) / 180),
});

/** In metres, near enough for a town. */
export const distanceBetween = (one: Spot, other: Spot) =>
  metresToADegree *
  Math.hypot(
    one.latitude - other.latitude,
    (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180),
  );

/** What every area has, in metres to the east and to the north of its middle. */
const surroundings: [string, number, number][] = [
  ['购物中心', 25, 15],
  ['地铁站2号口', -70, 60],
  ['邮局', 110, -90],
  ['停车场', -150, -120],
  ['社区公园', 230, 200],
  ['派出所', -320, 260],
  ['小学', 410, -330],
  ['图书馆', -560, -240],
  ['菜市场', 680, 310],
  ['体育馆', -610, 690],
  ['人民医院', 1500, -900],
  // Around a phone that stands two kilometres off.
  ['加油站', 90, 1950],
  ['旧货市场', -160, 2080],
];

export const places = Object.entries(areas).flatMap(([area, { street, citycode, ...middle }], areaIndex) =>
  surroundings.map(([name, east, north], index) => ({
    id: `B0${areaIndex}${String(index).padStart(3, '0')}`,
    name: `${area}${name}`,
    address: `${street}${100 + index * 12}号`,
    citycode,
    ...moved(middle, east, north),
  })),
);
