import type { ImageSourcePropType } from 'react-native';
import brand from '@/assets/images/role-brand.png';
import shop from '@/assets/images/role-shop.png';
import supplier from '@/assets/images/role-supplier.png';

interface RoleSide {
  label: string;
  /** In the list of roles. */
  shortLabel: string;
  picture: ImageSourcePropType;
}

/** For whom a user works, by the category of their role. */
export const roleSides: Record<string, RoleSide | undefined> = {
  1: { label: '品牌管理端', shortLabel: '品牌端', picture: brand },
  2: { label: '门店端', shortLabel: '门店端', picture: shop },
  3: { label: '供应商端', shortLabel: '供应商', picture: supplier },
};
