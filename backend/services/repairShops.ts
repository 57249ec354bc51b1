/** What the repair service knows of a shop: its figures, its contacts and the words to choose from. */
import { answer, checkShop, find, own, page, root } from '../repairAnswers';
import { assetsOf, bills, contacts, nextId, orders } from '../repairOrders';
import { dictionaries, reasons, repairShop, repairShopId } from '../samples/repairs';
import { shops } from '../samples/shops';
import { body, query, service } from '../service';

export const routes = service();

routes.get(`${root}/shop/getHomePageData`, (c) => {
  const { shopId } = c.req.query();
  return answer(c, {
    deviceCount: own(c, assetsOf(shopId, 'DEVICE')).length,
    facilityCount: own(c, assetsOf(shopId, 'FACILITY')).length,
    shopOrderCount: own(c, orders).filter((order) => order.shopId === shopId).length,
    auditCount: own(c, bills).filter((bill) => bill.shopId === shopId && bill.status === 300).length,
  });
});

routes.get(`${root}/shop/getShopInfo`, (c) => {
  const { shopId } = query(c, 'shopId');
  // An unknown shop is not refused here; its shopName is simply undefined.
  const name = shops.find((shop) => shop.shopId === shopId)?.shopName;
  return answer(c, shopId === repairShopId ? repairShop : { shopName: name });
});

// A code without a dictionary answers an empty list, so a form can still draw its choices.
routes.get(`${root}/support/dict/query`, (c) =>
  answer(
    c,
    dictionaries[query(c, 'code').code]?.map(([enumCode, enumValue]) => ({ enumCode, enumValue })) ?? [],
  ),
);

routes.post(`${root}/support/reason/query`, async (c) => {
  const { typeList } = await body<{ typeList: (number | string)[] }>(c, 'typeList');
  // A reason's id is made from its type and its place in the list: type 2, index 3 gives 203.
  // Moving reasons within a list therefore changes what an id already sent out means, and a type
  // can hold at most 100 before ids run into the next type. Unknown types add nothing.
  return answer(
    c,
    typeList.flatMap((type) =>
      (reasons[type] ?? []).map((reason, index) => ({ id: Number(type) * 100 + index, reason })),
    ),
  );
});

interface ContactBody {
  id: number;
  shopId: string;
  shopContact: string;
  shopContactMobile: string;
}

routes.post(`${root}/shop/contact/page`, async (c) => {
  const { shopId, ...paging } = await body<{ shopId?: string }>(c);
  return answer(
    c,
    page(
      own(c, contacts).filter((contact) => contact.shopId === shopId),
      paging,
    ),
  );
});

routes.post(`${root}/shop/contact/add`, async (c) => {
  const { shopId, shopContact, shopContactMobile } = await body<ContactBody>(
    c,
    'shopId',
    'shopContact',
    'shopContactMobile',
  );
  // Must run before the push, since nothing after it looks at whether the caller may use this
  // shop.
  checkShop(c, shopId);
  contacts.push({ id: nextId(), shopId, shopContact, shopContactMobile });
  return answer(c, true);
});

routes.post(`${root}/shop/contact/update`, async (c) => {
  const { id, shopContact, shopContactMobile } = await body<ContactBody>(c, 'id', 'shopContact');
  // Writes into the stored contact itself, so no saving step follows. The id and shopId stay as
  // they were, even if the body carries another shopId.
  Object.assign(find(c, contacts, id, '联系人'), { shopContact, shopContactMobile });
  return answer(c, true);
});

routes.post(`${root}/shop/contact/delete`, async (c) => {
  const contact = find(c, contacts, (await body<ContactBody>(c, 'id')).id, '联系人');
  // Cuts the row out of the shared array in place; a filtered copy would not reach the other
  // modules that import it.
  contacts.splice(contacts.indexOf(contact), 1);
  return answer(c, true);
});
