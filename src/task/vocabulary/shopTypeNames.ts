/*
 * Gives the label of a shop type code, undefined for unlisted ones.
 */
import { ShopType } from './taskCommonEnums';

export const shopTypeNames: Readonly<Record<string, string | undefined>> = {
  [ShopType.Direct]: '直营',
  [ShopType.Join]: '加盟',
};
