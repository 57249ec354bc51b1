import { ShopType } from './taskCommonEnums';

/** The names of the shop types by their codes. */
export const shopTypeNames: Readonly<Record<string, string | undefined>> = {
  [ShopType.Direct]: '直营',
  [ShopType.Join]: '加盟',
};
