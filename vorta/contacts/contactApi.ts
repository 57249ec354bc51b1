import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { vortaPaths } from '../http/vortaPaths';
import type { Id } from '../orders/types';
import type { ShopContactRecord } from './useShopContactStore';

interface ContactFilter {
  shopId?: Id;
  pageNo: number;
  pageSize: number;
}

/** The whole list in one page. */
export const allContacts = (shopId?: Id): ContactFilter => ({ shopId, pageNo: 1, pageSize: 9999 });

export const useContractList = (params: ContactFilter) =>
  useQuery({
    queryKey: ['contract_list', params],
    queryFn: () =>
      orNull(
        http.post<{ records?: ShopContactRecord[] | null } | undefined>(vortaPaths.CONTRACT_LIST, params),
      ),
  });

/** Changes the list, which every screen then loads again. */
const useContactChange = <Change extends object>(path: string) => {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (change: Change) => http.post<unknown>(path, change),
    onSuccess: () => void client.invalidateQueries({ queryKey: ['contract_list'] }),
  });
};

export const useContractAdd = () =>
  useContactChange<Omit<ShopContactRecord, 'id'> & { shopId?: Id }>(vortaPaths.CONTRACT_ADD);

export const useContractUpdate = () => useContactChange<ShopContactRecord>(vortaPaths.CONTRACT_UPDATE);

export const useContractDelete = () => useContactChange<{ id: Id }>(vortaPaths.CONTRACT_DELETE);
