import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { earlierTaken } from '@/http/errors';
import { host as button } from '@/platform/hardwareBack/index.web';
import { host as network } from '@/platform/network/index.web';
import { phone } from '@/platform/phone/index.web';
import { host as push } from '@/platform/push/index.web';
import { openRepairs } from '../jest/repairs';
import { press, settle } from '../jest/user';

// A message outlives its screens, and would stand in the next test.
afterEach(() => settle(2000));

/** Finds what stands on the screens beneath the top one, too. */
const beneath = { includeHiddenElements: true };

test('two presses at once change a contact once', async () => {
  const contact = { id: 5, shopContact: '小李', shopContactMobile: '13900000002' };
  const sent = await openRepairs('contract-list', {
    '/shop/contact/page': () => ({ code: 200, data: { records: [contact] } }),
  });
  await press(screen.getByLabelText('编辑'));
  fireEvent.changeText(await screen.findByPlaceholderText('请输入门店联系人'), '小李子');
  await act(async () => {
    fireEvent.press(screen.getByText('确定'));
    fireEvent.press(screen.getByText('确定'));
  });
  expect(sent('/shop/contact/update')).toEqual([{ ...contact, shopContact: '小李子' }]);
  expect(screen.queryByPlaceholderText('请输入门店联系人')).toBeNull();
});

test.each(['138 0001 0001', '+8613800010001', '１３８０００１０００１'])(
  'a contact gets the number that is pasted as %s, and no name of blanks',
  async (pasted) => {
    const sent = await openRepairs('contract-detail?type=add', {});
    const name = screen.getByPlaceholderText('请输入门店联系人');
    const mobile = screen.getByPlaceholderText('请输入联系方式');
    fireEvent.changeText(name, '  ');
    fireEvent.changeText(mobile, pasted);
    await press('确定');
    expect(screen.getByText('门店联系人不能为空')).toBeTruthy();
    fireEvent.changeText(name, '小李');
    fireEvent.changeText(mobile, '138900010001');
    await press('确定');
    expect(sent('/contact/add')).toMatchObject([{ shopContact: '小李', shopContactMobile: '13800010001' }]);
  },
);

test('of contacts deleted one right after the other all go, each by one request', async () => {
  const contacts = [5, 6].map((id) => ({ id, shopContact: `小${id}`, shopContactMobile: '13900000002' }));
  const sent = await openRepairs('contract-list', {
    '/shop/contact/page': () => ({ code: 200, data: { records: contacts } }),
  });
  await screen.findByText('小6');
  const bins = screen.getAllByLabelText('删除');
  await act(async () => {
    for (const bin of [bins[0], bins[0], bins[1]]) fireEvent.press(bin ?? screen.root);
  });
  expect(sent('/shop/contact/delete')).toEqual([{ id: 5 }, { id: 6 }]);
});

test('a change is shown whose reply was lost; one that was refused or never sent loads nothing', async () => {
  const contact = { id: 7, shopContact: '小李', shopContactMobile: '13900000002' };
  let isRefused = true;
  const sent = await openRepairs('contract-list', {
    '/shop/contact/page': () => ({ code: 200, data: { records: [contact] } }),
    '/shop/contact/update': (body) => {
      if (isRefused) return { code: 500, message: '联系人已存在' };
      if (network.isConnected()) Object.assign(contact, body);
      throw new TypeError('Network request failed');
    },
  });
  await press(screen.getByLabelText('编辑'));
  fireEvent.changeText(await screen.findByPlaceholderText('请输入门店联系人'), '小李子');
  await press('确定');
  expect(await screen.findByText('联系人已存在')).toBeTruthy();
  isRefused = false;
  network.setConnected(false);
  await press('确定');
  expect(await screen.findByText('网络连接失败，请稍后重试')).toBeTruthy();
  expect(sent('/shop/contact/page')).toHaveLength(1);
  network.setConnected(true);
  await press('确定');
  expect(await screen.findByText('小李子', beneath)).toBeTruthy();
});

const lose = () => {
  throw new TypeError('Network request failed');
};

const reject = ['驳回原因', '确认'];

describe.each([
  ['taken at once', true],
  ['taken late', false],
])('a change that is %s without a reply is sent once', (_case, isAtOnce) => {
  test.each([
    ['work-order-reject', ['不修了'], ['提交'], '/closeV1', [100, 1100], '取消成功'],
    ['acceptance', [], ['验收完成'], '/order/acceptance', [800, 900], '请对我们的服务进行评价'],
    ['acceptance-reject', reject, ['确认'], '/order/reject', [800, 700], '驳回成功'],
    ['work-order-detail', [], ['评价', '5星', '提交评价'], '/order/review', [900, 1000], '评价成功'],
    ['audit-detail', [], ['通过'], '/audit/pass', [100, 300], '审批通过'],
    ['estimate-reject', reject, ['确认'], '/audit/reject', [100, 200], '驳回成功'],
    ['device-detail', [], ['解绑', '确定'], '/device/unbind', [], '解绑成功'],
    ['contract-list', [], ['删除'], '/contact/delete', [], '联系人为空'],
  ])('at "%s"', async (route, begin, presses, path, [before, after], done) => {
    let isMade = false;
    const status = () => (isMade ? after : before);
    const rows = () => (isMade ? [] : [{ id: 7, shopContact: '小李' }]);
    const sent = await openRepairs(`${route}?id=7`, {
      '/order/get': () => ({ code: 200, data: { status: status() } }),
      '/getReceiptByShopOrderId': () => ({ code: 200, data: { shopOrderStatus: status() } }),
      '/audit/detail': () => ({ code: 200, data: { auditStatus: status() } }),
      '/device/all': () => ({ code: 200, data: rows() }),
      '/contact/page': () => ({ code: 200, data: { records: rows() } }),
      '/reason/query': () => ({ code: 200, data: [{ id: 1, reason: '不修了' }] }),
      [path]: () => {
        isMade = isAtOnce;
        return lose();
      },
    });
    await settle(1000);
    const pressAll = async (names: string[]) => {
      for (const name of names)
        await press(screen.queryAllByLabelText(name)[0] ?? screen.getAllByText(name).at(-1), 1000);
    };
    await pressAll([...begin, ...presses]);
    expect(!!screen.queryByText('网络连接失败，请稍后重试')).toBe(!isAtOnce);
    expect(!!screen.queryByText(done)).toBe(isAtOnce);
    isMade = true;
    if (!isAtOnce) await pressAll(presses);
    expect(screen.getByText(done)).toBeTruthy();
    expect(sent(path)).toHaveLength(1);
    // What lies above the screens would stay for the next test.
    for (const close of screen.queryAllByLabelText('关闭')) await press(close);
  });
});

test.each([
  ['work-order-reject', ['不修了', '提交'], '/closeV1', 100],
  ['work-order-detail', ['评价', '5星', '提交评价'], '/order/review', 900],
  ['acceptance', ['验收完成'], '/order/acceptance', 800],
  ['contract-detail', ['确定'], '/contact/update', 0],
])(
  '"%s" covers the way back while its change is sent, and no longer',
  async (route, presses, path, status) => {
    let answer = (_reply: object) => {};
    const late = new Promise<object>((resolve) => {
      answer = resolve;
    });
    await openRepairs(`${route}?id=70&type=edit&shopContact=小李&shopContactMobile=13900000002`, {
      '/order/get': () => ({ code: 200, data: { status } }),
      '/getReceiptByShopOrderId': () => ({ code: 200, data: { shopOrderStatus: status } }),
      '/reason/query': () => ({ code: 200, data: [{ id: 1, reason: '不修了' }] }),
      [path]: () => late,
    });
    for (const name of presses) await press(screen.queryByLabelText(name) ?? name);
    expect(screen.getByLabelText('overlay')).toBeTruthy();
    expect(button.press()).toBe(true);
    await act(async () => answer({ code: 500, message: '服务繁忙' }));
    expect(screen.getByText('服务繁忙')).toBeTruthy();
    expect(screen.queryByLabelText('overlay')).toBeNull();
    expect(button.press()).toBe(false);
  },
);

test.each([
  ['was taken late is not added again', '小李', true, 1],
  ['was taken before the user wrote another is told of', '小丽', true, 1],
  ['did not arrive is added beside an equal one', '小李', false, 2],
])('a contact that %s after a lost reply', async (_case, name, isTaken, requests) => {
  const contact = { id: 1, shopContact: '小李', shopContactMobile: '13900000002' };
  const records = [contact];
  const sent = await openRepairs('contract-list', {
    '/contact/page': () => ({ code: 200, data: { records } }),
    '/contact/add': () => (sent('/contact/add').length > 1 ? { code: 200 } : lose()),
  });
  await settle(1000);
  await press('新增');
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店联系人'), contact.shopContact);
  fireEvent.changeText(screen.getByPlaceholderText('请输入联系方式'), contact.shopContactMobile);
  await press('确定');
  if (isTaken) records.push({ ...contact, id: 2 });
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店联系人'), name);
  await press('确定');
  expect(screen.queryByPlaceholderText('请输入门店联系人')).toBeNull();
  expect(sent('/contact/add')).toHaveLength(requests);
  expect(!!screen.queryByText(earlierTaken)).toBe(name !== contact.shopContact);
});

test('who has waited for a lost reply is told of it soon, also when nothing answers the question about it', async () => {
  await openRepairs('acceptance?id=7', {
    '/getReceiptByShopOrderId': () => ({ code: 200, data: { shopOrderStatus: 800 } }),
    '/order/acceptance': lose,
    '/order/get': () => new Promise(() => {}),
  });
  await press('验收完成', 11_000);
  expect(screen.getByText('网络连接失败，请稍后重试')).toBeTruthy();
  expect(screen.getByText('验收完成')).toBeTruthy();
});

test('a dead line is told of once, however many requests it fails', async () => {
  await openRepairs('device-repair?id=8', {
    '': () => {
      throw new TypeError('Network request failed');
    },
  });
  await waitFor(() => expect(screen.getAllByText('网络连接失败，请稍后重试')).toHaveLength(1));
});

test('a rating that was given up is forgotten, a refused one waits for the next try and goes to its own order after a notification', async () => {
  phone.os = 'ios';
  let isRefused = true;
  const sent = await openRepairs('work-order-detail?id=7', {
    '/shop/order/get': (query) => ({ code: 200, data: { ...(query as object), status: 900 } }),
    '/shop/order/review': () => (isRefused ? { code: 500, message: '服务繁忙' } : { code: 200 }),
  });
  const placeholder = '您的肯定是我们服务越来越好的动力～';
  const field = () => screen.getByPlaceholderText(placeholder);
  await press('评价');
  fireEvent.changeText(field(), '写错了');
  await press(screen.getByLabelText('关闭'));
  expect(screen.queryByPlaceholderText(placeholder)).toBeNull();
  await press('评价');
  expect(field().props.value).toBe('');

  const warning = '星级评分不能小于 1';
  await press('提交评价');
  expect(screen.getByText(warning)).toBeTruthy();
  await press(screen.getByLabelText('4星'));
  act(() => {
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300, screenY: 0 } });
  });
  expect(screen.UNSAFE_root.findAll(({ props }) => props.style?.height === 300)).not.toHaveLength(0);
  fireEvent.changeText(field(), '师傅很准时');
  await press('提交评价');
  expect(await screen.findByText('服务繁忙')).toBeTruthy();
  expect(screen.queryByText(warning)).toBeNull();

  isRefused = false;
  await press('评价');
  expect(field().props.value).toBe('师傅很准时');
  act(() =>
    push.send({ actionIdentifier: 'opened', extras: { appJump: 'vorta', url: 'work-order-detail?id=8' } }),
  );
  await press('提交评价');
  expect(await screen.findByText('评价成功')).toBeTruthy();
  const rating = { id: 7, rating: 4, description: '师傅很准时' };
  expect(sent('/shop/order/review')).toEqual([rating, rating]);
});

test('a rating is sent, though the user turns back right after giving it', async () => {
  const sent = await openRepairs('work-order-detail?id=7&quit=true', {
    '/shop/order/get': () => ({ code: 200, data: { status: 900 } }),
  });
  await press('评价');
  await press(screen.getByLabelText('5星'));
  await press('提交评价', 100);
  expect(button.press()).toBe(true);
  expect(await screen.findByText('评价成功')).toBeTruthy();
  expect(sent('/shop/order/review')).toMatchObject([{ id: 7, rating: 5 }]);
});

test('an acceptance whose reply is lost shows as made', async () => {
  let shopOrderStatus = 800;
  await openRepairs('acceptance?id=7', {
    '/getReceiptByShopOrderId': () => ({ code: 200, data: { shopOrderStatus } }),
    '/shop/order/acceptance': () => {
      shopOrderStatus = 900;
      throw new TypeError('Network request failed');
    },
  });
  await press('验收完成');
  expect(screen.queryByText('验收完成')).toBeNull();
  expect(await screen.findByText('维修回执单')).toBeTruthy();
  expect(screen.queryByText('验收完成')).toBeNull();
});

test.each([
  ['acceptance', '/getReceiptByShopOrderId', 'shopOrderStatus', 800, '验收完成', '/order/acceptance'],
  ['audit-detail', '/audit/detail', 'auditStatus', 100, '通过', '/audit/pass'],
])(
  '"%s" offers nothing more once a colleague turns out to have been first',
  async (route, path, name, open, offer, change) => {
    let status = open;
    await openRepairs(`${route}?id=7`, {
      [path]: () => ({ code: 200, data: { [name]: status } }),
      [change]: () => {
        status = 900;
        return { code: 500, message: '已由同事处理' };
      },
    });
    await press(offer);
    expect(screen.getByText('已由同事处理')).toBeTruthy();
    expect(screen.queryByText(offer)).toBeNull();
  },
);

test('an accepted receipt leaves the bills that wait, and shows who accepted it', async () => {
  let isOpen = true;
  await openRepairs('audit-list', {
    '/audit/page': () => ({
      code: 200,
      data: {
        records: isOpen ? [{ id: 1, billType: 'receipt', billTypeName: '回执单', shopOrderId: 12 }] : [],
      },
    }),
    '/getReceiptByShopOrderId': () => ({ code: 200, data: { id: 3, shopOrderStatus: isOpen ? 800 : 900 } }),
    '/listAuditProcess': () => ({
      code: 200,
      data: isOpen ? [] : [{ userName: '王店长', nodeName: '验收' }],
    }),
    '/shop/order/acceptance': () => {
      isOpen = false;
      return { code: 200 };
    },
  });
  await press(screen.getAllByText('回执单')[0]);
  await press('验收完成');
  expect(await screen.findByText('王店长 【验收】')).toBeTruthy();
  expect(screen.queryByText('回执单', beneath)).toBeNull();
});

test('what a screen could not load is loaded again by a press', async () => {
  let isDown = true;
  const down = { code: 500, message: '服务繁忙' };
  await openRepairs('work-list', {
    '/shop/order/query': () =>
      isDown ? down : { code: 200, data: { records: [{ id: 7, title: '双缸电炸炉' }], total: 1 } },
  });
  expect(await screen.findByText('暂无工单')).toBeTruthy();
  isDown = false;
  await press('重新加载');
  expect(await screen.findByText('双缸电炸炉')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('a repair form without its faults gets them by a press, and keeps them on a bad line', async () => {
  let isDown = true;
  await openRepairs('device-repair?id=5', {
    '/material/repair/type': () =>
      isDown ? { code: 500 } : { code: 200, data: [{ repairTypeId: 1, repairTypeName: '不通电' }] },
  });
  const reload = await screen.findByText('重新加载');
  isDown = false;
  await press(reload);
  expect(await screen.findByText('不通电')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();

  isDown = true;
  act(() => network.setConnected(false));
  act(() => network.setConnected(true));
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.getByText('不通电')).toBeTruthy();
});

const row = (id: number) => ({ id, title: `工单${id}`, billTypeName: `工单${id}` });

test.each([
  ['work-list', '/shop/order/query'],
  ['audit-list', '/audit/page'],
  ['task-order', '/audit/page'],
])('a next page of "%s" that fails is loaded by a press alone', async (route, path) => {
  let isDown = true;
  const sent = await openRepairs(route, {
    [path]: (body) => {
      const { pageNo: current } = body as { pageNo: number };
      if (current === 1) return { code: 200, data: { records: [row(1)], current, pages: 2, total: 11 } };
      // A new order has pushed the first one here.
      return isDown ? { code: 500 } : { code: 200, data: { records: [row(1), row(2)], current, pages: 2 } };
    },
  });
  const [first] = await screen.findAllByText('工单1');
  const reachEnd = () => act(async () => fireEvent(first ?? screen.root, 'endReached'));
  await reachEnd();
  const [retry] = await screen.findAllByText('加载更多失败，点此重试');
  await reachEnd();
  expect(sent(path)).toHaveLength(2);
  expect(screen.queryByText('重新加载')).toBeNull();

  isDown = false;
  await press(retry);
  const { length } = await screen.findAllByText('工单2');
  expect(screen.getAllByText('工单1')).toHaveLength(length);
});

test.each([
  ['work-order-detail', '/shop/order/get', 'status', ['取消服务', '不修了', '提交']],
  ['acceptance', '/getReceiptByShopOrderId', 'shopOrderStatus', ['验收完成']],
  ['audit-detail', '/audit/detail', 'auditStatus', ['通过']],
])(
  '"%s" offers nothing of before once it could not load the new state',
  async (route, path, name, presses) => {
    const [offer = ''] = presses;
    let status = offer === '验收完成' ? 800 : 100;
    let isDown = false;
    const change = () => {
      status = 1100;
      isDown = true;
      throw new TypeError('Network request failed');
    };
    await openRepairs(`${route}?id=9`, {
      [path]: () => (isDown ? { code: 500 } : { code: 200, data: { [name]: status } }),
      '/support/reason/query': () => ({ code: 200, data: [{ id: 1, reason: '不修了' }] }),
      '/closeV1': () => {
        status = 1100;
        isDown = true;
        return { code: 200 };
      },
      '/shop/order/acceptance': change,
      '/audit/pass': change,
    });
    for (const text of presses) await press(text);
    const reload = await screen.findByText('重新加载');
    expect(screen.queryByText(offer)).toBeNull();
    isDown = false;
    await press(reload);
    expect(screen.queryByText(offer)).toBeNull();
    expect(screen.queryByText('重新加载')).toBeNull();
  },
);

test('counts that could not be loaded again are none, and offered to be loaded at the home alone', async () => {
  let isDown = false;
  const sent = await openRepairs('home', {
    '/getHomePageData': () => (isDown ? { code: 500 } : { code: 200, data: { deviceCount: 5 } }),
  });
  expect(await screen.findByText('5')).toBeTruthy();
  await press('任务单据');
  expect(await screen.findByText('任务单据为空')).toBeTruthy();
  isDown = true;
  act(() => network.setConnected(false));
  act(() => network.setConnected(true));
  await waitFor(() => expect(sent('/getHomePageData')).toHaveLength(2));
  expect(await screen.findByText('任务单据为空')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();
  await press(screen.getByLabelText('返回'));
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.getAllByText('0')).toHaveLength(4);
});

test.each([0, '', null, 50])(
  'an order of the unknown priority %j has a red tag, in the list and by itself',
  async (priority) => {
    const order = { id: 7, title: '双缸电炸炉', priority, priorityName: '特急' };
    await openRepairs('work-list', {
      '/shop/order/query': () => ({ code: 200, data: { records: [order], total: 1 } }),
      '/shop/order/get': () => ({ code: 200, data: order }),
    });
    const tag = () => screen.getByText('特急').props.className;
    expect(tag()).toContain('text-danger');
    await press('双缸电炸炉');
    expect(screen.getByText('工单详情')).toBeTruthy();
    expect(tag()).toContain('text-danger');
  },
);

test('a list shows how far an order has come that was opened from it', async () => {
  let order = { id: 7, title: '双缸电炸炉', status: 100, statusName: '待处理' };
  await openRepairs('work-list', {
    '/shop/order/query': () => ({ code: 200, data: { records: [order], total: 1 } }),
    '/shop/order/get': () => ({ code: 200, data: order }),
  });
  expect(await screen.findByText('待处理')).toBeTruthy();
  order = { ...order, status: 800, statusName: '待验收' };
  await press('双缸电炸炉');
  await press(screen.getByLabelText('返回'));
  expect(await screen.findByText('待验收')).toBeTruthy();
});

test('an order that is open shows the step of which a tapped notification tells', async () => {
  phone.os = 'ios';
  let status = 700;
  await openRepairs('work-order-detail?id=7', {
    '/shop/order/get': () => ({ code: 200, data: { id: 7, status } }),
  });
  expect(await screen.findByText('工程师服务中')).toBeTruthy();
  status = 800;
  act(() =>
    push.send({ actionIdentifier: 'opened', extras: { appJump: 'vorta', url: 'work-order-detail?id=7' } }),
  );
  expect(await screen.findByText('去验收')).toBeTruthy();
});

test('a rejection keeps what was typed while its reasons are loaded again', async () => {
  let answer = (_reply: object) => {};
  const late = new Promise<object>((resolve) => {
    answer = resolve;
  });
  const replies = [{ code: 500 }, late];
  await openRepairs('acceptance-reject?id=7', { '/support/reason/query': () => replies.shift() ?? {} });
  fireEvent.changeText(await screen.findByPlaceholderText('请输入备注'), '还在漏水');
  await press('重新加载');
  await act(async () => answer({ code: 200, data: [{ id: 1, reason: '未修好' }] }));
  expect((await screen.findByPlaceholderText('请输入备注')).props.value).toBe('还在漏水');
});

test('an open wheel shows what there is to choose from as soon as it has come', async () => {
  let answer = (_reply: object) => {};
  const late = new Promise<object>((resolve) => {
    answer = resolve;
  });
  await openRepairs('device-repair?id=5', { '/support/dict/query': () => late });
  await press(screen.getByLabelText('紧急程度'));
  await act(async () => answer({ code: 200, data: [{ enumCode: 'HIGH', enumValue: '非常紧急' }] }));
  expect(screen.getByText('非常紧急')).toBeTruthy();
  await press('确认');
  expect(within(screen.getByLabelText('紧急程度')).getByText('非常紧急')).toBeTruthy();
});

test('a form that is checked again leaves only what it lacks now', async () => {
  await openRepairs('contract-detail?type=add', {});
  await press('确定');
  await press('确定');
  expect(screen.getAllByText('门店联系人不能为空')).toHaveLength(1);
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店联系人'), '小李');
  await press('确定');
  expect(screen.queryByText('门店联系人不能为空')).toBeNull();
  expect(screen.getByText('联系方式不能为空')).toBeTruthy();
});
