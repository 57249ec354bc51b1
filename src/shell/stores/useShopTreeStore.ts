/*
 * Holds the organisation tree in memory only. Until `updateTree` replaces the list, it is one node
 * with a label but no `value` or children.
 */
import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

export interface ShopTreeNode {
  label: string;
  value?: string | number;
  children?: ShopTreeNode[];
}

interface ShopTreeState {
  shopTree: ShopTreeNode[];
  updateTree(tree: ShopTreeNode[]): void;
}

/** The organisation from which list filters choose. */
export const useShopTreeStore = create<ShopTreeState>()((set) => ({
  shopTree: [{ label: '全部组织' }],
  updateTree: (shopTree) => set({ shopTree }),
}));
emptyAtLoginEnd(useShopTreeStore);
