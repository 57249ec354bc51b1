/*
 * Loads, adds, updates and deletes a shop's contacts over HTTP, with react-query keeping the
 * loaded lists. The list query and the three changes share one key prefix, which each change hands
 * to `useChange`. Adding and deleting also hand over a `findMade`, which loads the list anew and
 * reads from it whether the change is there.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { vortaPaths } from '../http/vortaPaths';
import { useAuth } from '../login/useAuth';
import type { ShopContactRecord } from './useShopContactStore';

/**
 * The filter follows this in a query key, so a lookup by this part alone matches the cached lists
 * of every shop and page.
 */
const contactListKey = 'contract_list';

interface ContactFilter {
  shopId?: Id;
  pageNo: number;
  pageSize: number;
}

/** The whole list in one page. */
export const allContacts = (shopId?: Id): ContactFilter => ({ shopId, pageNo: 1, pageSize: 9999 });

interface ContactPage {
  records?: ShopContactRecord[];
}

/**
 * `findMade` calls this directly, past the query cache, as a cached list could not show what has
 * changed since.
 */
const loadContacts = (params: ContactFilter) =>
  orNull(http.post<ContactPage | undefined>(vortaPaths.CONTRACT_LIST, params));

export const useContractList = (params: ContactFilter) =>
  useQuery({ queryKey: [contactListKey, params], queryFn: () => loadContacts(params) });

/** Adds the contact of a form. */
export const useContractAdd = () => {
  const client = useQueryClient();
  // A shop may have the same contact twice: only one that was not there before came of this form.
  const [before] = useState(() =>
    client
      .getQueriesData<ContactPage>({ queryKey: [contactListKey] })
      .flatMap(([, page]) => page?.records?.map(({ id }) => id) ?? []),
  );
  return useChange<Omit<ShopContactRecord, 'id'> & { shopId?: Id }>(
    vortaPaths.CONTRACT_ADD,
    [contactListKey],
    {
      // Name and mobile must match exactly. If ids 3 and 5 were cached when the form opened, an
      // equal contact with id 8 counts as made, while 5 does not.
      findMade: async ({ shopId, shopContact, shopContactMobile }) =>
        (await loadContacts(allContacts(shopId)))?.records?.find(
          (contact) =>
            contact.shopContact === shopContact &&
            contact.shopContactMobile === shopContactMobile &&
            !before.includes(contact.id),
        ),
    },
  );
};

export const useContractUpdate = () =>
  useChange<ShopContactRecord>(vortaPaths.CONTRACT_UPDATE, [contactListKey]);

export const useContractDelete = () =>
  useChange<{ id: Id }>(vortaPaths.CONTRACT_DELETE, [contactListKey], {
    findMade: async ({ id }) => {
      const page = await loadContacts(allContacts(useAuth.getState().shopId));
      return !page?.records?.some((contact) => contact.id === id);
    },
  });
