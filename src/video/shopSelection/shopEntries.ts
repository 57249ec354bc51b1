import type { PrincipalTreeNode, VideoShopItem } from '../queries';

export const isOrganization = ({ dataType }: PrincipalTreeNode) => dataType === 1;

/** What lies under an organisation: its parts first, then its shops. */
export const entriesOf = ({ children, shopInfos }: PrincipalTreeNode) => [
  ...(children ?? []),
  ...(shopInfos ?? []),
];

type Entry = Pick<VideoShopItem & PrincipalTreeNode, 'hikvisionStoreId'> & {
  shopId?: string | number;
  shopName?: string;
  name?: string;
};

/** By the name or number of a shop, or by the name of an organisation. */
export const entryMatches =
  (keyword: string) =>
  ({ shopId, shopName, name }: Entry) =>
    !keyword || [shopName ?? name, shopId].some((text) => String(text ?? '').includes(keyword));
