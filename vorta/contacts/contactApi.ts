import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { vortaPaths } from '../http/vortaPaths';
import type { ShopContactRecord } from './useShopContactStore';

const contactListKey = 'contract_list';

interface ContactFilter {
  shopId?: Id;
  pageNo: number;
  pageSize: number;
}

/** The whole list in one page. */
export const allContacts = (shopId?: Id): ContactFilter => ({ shopId, pageNo: 1, pageSize: 9999 });

export const useContractList = (params: ContactFilter) =>
  useQuery({
    queryKey: [contactListKey, params],
    queryFn: () =>
      orNull(http.post<{ records?: ShopContactRecord[] } | undefined>(vortaPaths.CONTRACT_LIST, params)),
  });

export const useContractAdd = () =>
  useChange<Omit<ShopContactRecord, 'id'> & { shopId?: Id }>(vortaPaths.CONTRACT_ADD, [contactListKey]);

export const useContractUpdate = () =>
  useChange<ShopContactRecord>(vortaPaths.CONTRACT_UPDATE, [contactListKey]);

export const useContractDelete = () => useChange<{ id: Id }>(vortaPaths.CONTRACT_DELETE, [contactListKey]);
