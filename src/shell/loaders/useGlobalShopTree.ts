/*
 * Loads the shop tree for a logged-in user, turns it into label and value nodes and puts them into
 * useShopTreeStore.
 */
import { useEffect } from 'react';
import { soundList } from '@/http/sound';
import { useAuth } from '../stores/useAuth';
import { type ShopTreeNode, useShopTreeStore } from '../stores/useShopTreeStore';
import { type Organisation, useShopTree } from './queries';
import { useRefetchOnReturn } from './useRefetchOnReturn';

/**
 * Works down through the children. An id of 7 becomes '7', so values are text at each level,
 * whichever type the backend sent.
 */
const toNode = ({ id, name, headNickname, children }: Organisation): ShopTreeNode => ({
  label: headNickname ? `${name}（${headNickname}）` : name,
  value: String(id),
  children: soundList<Organisation>(children).map(toNode),
});

/** Keeps the organisation from which list filters choose. */
export const useGlobalShopTree = () => {
  const enabled = useAuth((state) => Boolean(state.user));
  // Nothing is kept once the last user of the query unmounts.
  const { data, refetch } = useShopTree({ enabled, gcTime: 0, staleTime: 0 });
  useRefetchOnReturn(refetch, enabled);

  useEffect(() => {
    useShopTreeStore.getState().updateTree(soundList<Organisation>(data).map(toNode));
  }, [data]);
};
