import { orderStep } from './orderSteps';
import { partText, readReceipt } from './receipt';
import type { ShopOrder } from './types';

const engineer = { engineerName: '李工', engineerMobile: '139' };

test.each<[Partial<ShopOrder>, string | undefined, string[]]>([
  [{ status: 300 }, '服务前，您可以取消售后工单', ['cancel']],
  [{ status: 400, ...engineer }, '工程师：李工139，正在为您提供预估单…', ['cancel']],
  [{ status: 600, ...engineer }, '工程师：李工139，将于约定时间上门，请注意来电…', ['cancel']],
  [{ status: 700 }, '工程师服务中', []],
  [{ status: 700, receiptId: 1 }, '工程师服务中', ['receipt']],
  [{ status: 700, receiptId: 1, serviceType: 'SHOP_SELF_REPAIR' }, '工程师服务中', []],
  [{ status: 800 }, '工程师已提交维修回执单，请尽快验收', ['accept']],
  [{ status: 900 }, '请对本次服务进行评价', ['review']],
  [{ status: 900, facility: { facilityId: 3 } }, '请对本次服务进行评价', ['receipt', 'review']],
  [{ status: 1000 }, '本次服务已完成', ['receipt']],
  [{ status: 1000, serviceType: 'SHOP_SELF_REPAIR' }, '本次服务已完成', []],
  [{ status: 1100 }, '本次服务已取消，您可再次发起', []],
  [{}, undefined, []],
])('an order %j says "%s" and offers %j', (order, text, actions) => {
  expect(orderStep(order)).toEqual({ text, actions });
});

const under = (warrantyType?: string) => ({ warrantyType });

test.each([
  [
    { orderType: 1, engineerDeviceOrderResp: under('IN_WARRANTY'), repairInfo: { diagnosisType: 1 } },
    true,
    true,
  ],
  [
    { orderType: 1, engineerDeviceOrderResp: under('IN_WARRANTY'), repairInfo: { diagnosisType: 2 } },
    true,
    false,
  ],
  [
    { orderType: 1, engineerDeviceOrderResp: under('OUT_WARRANTY'), repairInfo: { diagnosisType: 1 } },
    true,
    false,
  ],
  [
    {
      orderType: 2,
      engineerFacilityOrderResp: under(''),
      engineerDeviceOrderResp: under('SERVICE_WARRANTY'),
      repairInfo: { diagnosisType: 1 },
    },
    false,
    true,
  ],
  [{}, false, false],
])('the receipt %j is of a device: %s, and free: %s', (receipt, isDevice, isFree) => {
  expect(readReceipt(receipt)).toMatchObject({ isDevice, isFree });
});

test.each([
  [{ productName: '风扇', quantity: 2, unit: '个' }, '风扇x2个'],
  [{ productName: '风扇', quantity: 0, unit: '个' }, '风扇x个'],
  [{ productName: '风扇', quantity: 1 }, '风扇x1'],
])('the part %j reads %s', (part, text) => {
  expect(partText(part)).toBe(text);
});
