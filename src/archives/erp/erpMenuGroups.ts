/*
 * Lays out the menu of the goods management: groups with a heading, and in each the tiles with a
 * caption, a picture and the path of a page. It is plain data in a fixed order, and nothing here
 * opens a page.
 */
import type { ImageSourcePropType } from 'react-native';
import advance from '@/assets/images/erp/advance.png';
import allocate from '@/assets/images/erp/allocate.png';
import contact from '@/assets/images/erp/contact.png';
import expense from '@/assets/images/erp/expense.png';
import inventory from '@/assets/images/erp/inventory.png';
import inventoryCheck from '@/assets/images/erp/inventory-check.png';
import ledger from '@/assets/images/erp/ledger.png';
import order from '@/assets/images/erp/order.png';
import reimburse from '@/assets/images/erp/reimburse.png';
import sales from '@/assets/images/erp/sales.png';

export interface ErpTile {
  title: string;
  picture: ImageSourcePropType;
  /** Of the page that it opens. */
  path: string;
}

/**
 * A path starts with a slash and carries no query, as erpPageAddress sets it right behind '#' and
 * appends a query of its own: '/sales' gives '#/sales?initDataFromNative=' and the data.
 */
export const erpMenuGroups: { title: string; tiles: ErpTile[] }[] = [
  {
    title: '进销存管理',
    tiles: [
      { title: '门店订货', picture: sales, path: '/sales' },
      { title: '订货订单', picture: order, path: '/order' },
      { title: '门店进销存', picture: inventory, path: '/inventory' },
      { title: '库存盘点', picture: inventoryCheck, path: '/inventoryCheck' },
      { title: '库存调拨', picture: allocate, path: '/inventory/allocate' },
      { title: '进货台账', picture: ledger, path: '/inventory/eOrder' },
    ],
  },
  {
    title: '资金',
    tiles: [
      { title: '费用录入', picture: expense, path: '/reimbursement' },
      { title: '报销', picture: reimburse, path: '/reimburse' },
      { title: '预付款余额', picture: advance, path: '/inventory/advanceCharge' },
    ],
  },
  { title: '设置', tiles: [{ title: '门店联系人', picture: contact, path: '/contact' }] },
];
