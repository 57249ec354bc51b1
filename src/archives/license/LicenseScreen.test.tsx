/*
 * Plays the licence screen against a fake service and checks what the user sees and what is sent.
 * Each test describes the service in a Held object, starts it with keep, opens the screen and then
 * presses and types as a user would. The service looks into that object at every request, so a
 * test can change it midway and have the screen read again. Login, shop and network state are
 * global, which is why they are set up before each test and the network is put back after it.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Text as MockText } from 'react-native';
import type { UploadWrapperProps } from '@/components/Uploader/UploadWrapper';
import { openAbove } from '@/shell/navigation/openAbove';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import { useShownScreen } from '@/ui/components/overlay/showOverlay';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { LicenseScreen } from './LicenseScreen';
import type { ShopLicense } from './types';

// The camera and the storage have tests of their own; a press here gives a photo that is stored already.
jest.mock('@/components/Uploader/UploadWrapper', () => ({
  UploadWrapper: ({ uploadAction }: UploadWrapperProps) => (
    <MockText
      onPress={() => {
        const file = { uri: 'file://new', name: 'new.png', type: 'image/png' };
        // The test in which the upload fails would otherwise leave an unhandled rejection behind.
        uploadAction?.({ file, data: new FormData(), resume: false }).catch(() => {});
      }}
    >
      拍照
    </MockText>
  ),
}));
/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only when their
 * names start with "mock"; MockText is named so for the same reason.
 */
const mockUploadFile = jest.fn(async () => [
  { id: '1', url: 'http://files/new.png', originUrl: 'http://files/origin.png' },
]);
jest.mock('@/shell/media/useUpload', () => ({ useUpload: () => ({ uploadFile: mockUploadFile }) }));

const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD');

/**
 * Builds new objects on each call, so a test may change its copy. The startDate of the business
 * licence differs from its registrationDate, which lets a test see which of the two is sent as the
 * start.
 */
const full = (): ShopLicense => ({
  businessLicense: {
    id: 7,
    image: 'http://files/a.png',
    name: '示例公司',
    type: '有限责任公司',
    code: '9131',
    registrationDate: '2009-03-12',
    startDate: '2001-01-01',
    endDate: '2030-01-01',
    address: '南京东路100号',
  } as ShopLicense['businessLicense'],
  foodBusinessLicense: {
    image: 'http://files/b.png',
    code: 'JY23',
    registrationDate: '2022-06-01',
    endDate: '2030-01-01',
  },
  legalPersonInfo: {
    idCardFront: 'http://files/c.png',
    idCardBack: 'http://files/c.png',
    idCardFrontInHand: 'http://files/c.png',
    idCardBackInHand: 'http://files/c.png',
    name: '王芳',
    idCarNo: '310101198803121234',
    phone: '13800010001',
  },
});

/**
 * The limit is nine days ahead of today, so the alert is not over on whatever day the tests run.
 */
const contract = { alarmType: 'CONTRACT', localDate: day(9), limitDate: day(9) };
/**
 * Empties the fields of the food licence once an editing begins.
 */
const food = { ...contract, alarmType: 'FOOD_BUSINESS_LICENSE' };
/**
 * A kind that the screen does not know: an editing can begin, but no stored value is emptied.
 */
const other = { ...contract, alarmType: 'SOMETHING_NEW' };

/**
 * What the fake service knows. It is kept by reference, so a later change to it shows in the next
 * answer.
 */
interface Held {
  alerts: object[];
  license: ShopLicense | null;
  status?: string;
  /** What a photo says. */
  read?: object | null;
  /** Answers of the next requests of a path, in place of the usual ones. */
  faults?: Record<string, unknown[]>;
}

/**
 * Starts the service and returns the list of requests, which grows as they come in. A test passes
 * its own submit to change the held state or to throw, as when a reply is lost.
 */
const keep = (held: Held, submit = () => true) =>
  playServices(({ path }) => {
    // The last part of the path picks the answer: a path that ends in '/alerts' gets held.alerts.
    const name = path.split('/').at(-1) ?? '';
    // Each fault is used up by one request. With { submit: [x] } the first submission gets x and
    // the second the usual answer. A promise may stand here too, and keeps its request open until
    // it settles.
    const fault = held.faults?.[name]?.shift();
    if (fault) return fault;
    // Built anew for every request, hence the check of the name before submit is called: reading
    // the alerts must not set off what a submission does.
    const data: Record<string, unknown> = {
      alerts: held.alerts,
      license: held.license,
      status: held.status ?? 'PASS',
      submit: name === 'submit' && submit(),
      'business-license': { data: held.read },
      'food-health-license': { data: held.read },
    };
    return { code: 200, data: data[name] };
  });

let shop = 100;
/**
 * The default is worked out at each call, so it follows the counter: 110 in the first test, 120 in
 * the second.
 */
const useShop = (shopId = String(shop)) =>
  act(() => useAuth.setState({ currentShopInfo: { shopId, shopName: '示例店' } }));
const logIn = () => {
  useShop();
  act(() => useAuth.setState({ user: { shUserId: 1 }, currentPrivilege: ['me$idcard', 'me$idcard$edit'] }));
};

beforeEach(() => {
  // Steps of ten leave room for the neighbour, shop + 1, to which some tests switch. An editing
  // outlives the screen, so a shop used twice could bring one test's texts into the next.
  shop += 10;
  logIn();
});
// The online state belongs to the whole module. A test that fails while offline would otherwise
// leave the following ones without a network.
afterEach(() => act(() => onlineManager.setOnline(true)));

const open = async () => {
  // Main lies below the licence screen, so that goBack has somewhere to go.
  openScreens({ Main: '首页', License: LicenseScreen }, [{ name: 'Main' }, { name: 'License' }]);
  await settle();
};
/**
 * Finds a text field by its caption, which TextField sets as aria-label. The boxes of dates have
 * none and are looked up by their text.
 */
const field = (name: string) => screen.getByLabelText(name);
const showPerson = () => press('法人信息');
/** Has the screen load anew. */
const reconnect = async () => {
  // Going offline first is needed: the manager tells its listeners about a change, and setting
  // true on true is none.
  await act(async () => onlineManager.setOnline(false));
  await act(async () => onlineManager.setOnline(true));
  await settle();
};
const submissions = (sent: ReturnType<typeof keep>) =>
  sent.filter(({ path }) => path.endsWith('submit')).map(({ body }) => body);

test('only what an alert has emptied, or what was wrong before, can be changed', async () => {
  const license = full();
  // Too short for a mobile number, so this stored value is wrong from the start and its field has
  // to open.
  license.legalPersonInfo = { ...license.legalPersonInfo, phone: '0215555' };
  keep({ alerts: [food], license });
  await open();
  expect(field('营业执照名称').props.editable).toBe(false);
  await press('更新资质证照');
  expect(field('营业执照名称').props).toMatchObject({ editable: false, value: '示例公司' });
  expect(field('食品经营许可证号').props).toMatchObject({ editable: true, value: '' });
  await showPerson();
  expect(field('法人手机号（银行卡预留电话）').props.editable).toBe(true);
  expect(field('法定代表人姓名').props.editable).toBe(false);
  // The message is there although nothing has been typed: a wrong stored value is pointed out as
  // it stands.
  expect(screen.getByText('请输入正确的手机号')).toBeOnTheScreen();
});

// In both cases the food alert has emptied the number. Unchanged certificates bring back the typed
// 'JY99'; without the legal person they count as changed, and the field is empty again.
test.each([
  ['goes on after the next one', full(), 'JY99'],
  ['begins anew when the certificates have changed', { ...full(), legalPersonInfo: undefined }, ''],
])('an editing that the end of the login has broken off %s', async (_, license, code) => {
  const held: Held = { alerts: [food], license: full() };
  keep(held);
  await open();
  await press('更新资质证照');
  fireEvent.changeText(field('食品经营许可证号'), 'JY99');
  // The login ends while the screen is still up; the screen goes only after that.
  act(resetLogin);
  screen.unmount();
  logIn();
  held.license = license;
  await open();
  // The shop changes while there is still an editing to take up. The title shows that the screen
  // stays with the old shop, and moves on once the audit has ended that editing.
  useShop(String(shop + 1));
  await settle();
  expect(field('食品经营许可证号').props).toMatchObject({ editable: false, value: 'JY23' });
  await press('更新资质证照');
  expect(field('食品经营许可证号').props).toMatchObject({ editable: true, value: code });
  expect(field('营业执照名称').props.editable).toBe(false);
  expect(navigation.getCurrentOptions()).toMatchObject({ title: `${shop} 示例店` });
  held.status = 'AUDITING';
  await reconnect();
  expect(navigation.getCurrentOptions()).toMatchObject({ title: `${shop + 1} 示例店` });
});

test('what was typed outlives a lost network and a refusal, and is sent with all that was stored', async () => {
  const license = full();
  license.legalPersonInfo = { ...license.legalPersonInfo, phone: '' };
  const held: Held = { alerts: [other], license, faults: { submit: [{ code: 500, message: '服务繁忙' }] } };
  const sent = keep(held);
  await open();
  await press('更新资质证照');
  await press('下一步');
  // Blanks and line breaks are dropped while typing, which leaves '13800010002'.
  fireEvent.changeText(field('法人手机号（银行卡预留电话）'), '138 0001\n0002');
  await settle();

  // Only the address of a photo differs now. That does not count as changed certificates: the
  // editing goes on, and the address it began with is sent.
  held.license = {
    ...full(),
    businessLicense: { ...full().businessLicense, image: 'http://files/signed-anew.png' },
  };
  await reconnect();
  expect(field('法人手机号（银行卡预留电话）').props.value).toBe('13800010002');

  // Two presses in quick succession make one submission, which the fault refuses. The third press
  // makes the second, so three presses leave two equal bodies.
  await press('提交', 0);
  await press('提交');
  expect(screen.getAllByText('服务繁忙')).not.toHaveLength(0);
  await press('提交');
  const { businessLicense, foodBusinessLicense, legalPersonInfo } = full();
  // The start of each term is its registration date: 2009-03-12 takes the place of the stored
  // 2001-01-01, and the food licence, which had no start, gets 2022-06-01.
  expect(submissions(sent)).toEqual(
    Array(2).fill({
      shopId: String(shop),
      businessLicense: { ...businessLicense, startDate: '2009-03-12' },
      foodBusinessLicense: { ...foodBusinessLicense, startDate: '2022-06-01' },
      legalPersonInfo: { ...legalPersonInfo, phone: '13800010002' },
    }),
  );
});

test('a word in pinyin is typed to its end, and stored without what parts it', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, name: '', address: '' };
  const sent = keep({ alerts: [other], license });
  await open();
  await press('更新资质证照');
  const name = field('营业执照名称');
  // U+2006 has to stay while the word is being typed, but the line break goes at once. The end of
  // the editing then removes the rest.
  fireEvent.changeText(name, 'shi\u2006li\n');
  expect(name.props.value).toBe('shi\u2006li');
  fireEvent(name, 'endEditing', { nativeEvent: { text: 'shi\u2006li' } });
  expect(name.props.value).toBe('shili');
  // No end of editing is played for this field, yet the address is sent without the mark.
  fireEvent.changeText(field('营业执照地址'), 'nan\u2006jing');
  await settle();
  await press('提交');
  expect(submissions(sent)).toMatchObject([{ businessLicense: { name: 'shili', address: 'nanjing' } }]);
});

test('after a submission its texts stay, and are not sent again, until the certificates were read anew', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, name: '' };
  const held: Held = { alerts: [other], license, faults: {} };
  const sent = keep(held);
  await open();
  await press('更新资质证照');
  fireEvent.changeText(field('营业执照名称'), '新公司');
  await settle();
  // Set after the first load, so it meets the reading that follows the submission. The old alerts
  // are then no longer shown, and no new editing is offered.
  held.faults = { alerts: [{ code: 500, message: '服务繁忙' }] };
  await press('提交');
  expect(submissions(sent)).toHaveLength(1);
  expect(screen.queryByText(/异常原因/)).toBeNull();
  expect(screen.queryByText('更新资质证照')).toBeNull();
  expect(field('营业执照名称').props.value).toBe('新公司');
  held.status = 'AUDITING';
  held.license = full();
  await settle(1000);
  await reconnect();
  expect(screen.getByText('资质证照审核中......')).toBeOnTheScreen();
  expect(screen.queryByText('更新资质证照')).toBeNull();
  expect(field('营业执照名称').props.value).toBe('示例公司');
});

test('a submission whose reply was lost is under review and not sent again', async () => {
  const held: Held = { alerts: [food], license: full() };
  // The alert has emptied the food licence with its photo, so the photo button belongs to that
  // group, and this answer fills in its number and dates.
  held.read = { licenceNumber: 'JY31', issueDate: '2024-05-01', validToDate: '2029-05-01' };
  // The service takes the submission and then the connection breaks: the status has changed, but
  // the screen gets an error. It has to read the status to learn that all went well.
  const sent = keep(held, () => {
    held.status = 'AUDITING';
    throw new TypeError('Failed to fetch');
  });
  await open();
  await press('更新资质证照');
  await press('拍照');
  await press('确定');
  await press('下一步');
  await press('提交');
  expect(screen.getByText('资质证照审核中......')).toBeOnTheScreen();
  expect(screen.getAllByText('提交成功')).not.toHaveLength(0);
  expect(submissions(sent)).toHaveLength(1);
  expect(screen.queryByText('提交')).toBeNull();
});

test('who changes a submission that was taken unnoticed learns that the earlier one counts', async () => {
  const down = { code: 500, message: '服务繁忙' };
  const held: Held = { alerts: [other], license: full(), faults: {} };
  const sent = keep(held, () => {
    held.status = 'AUDITING';
    // Two readings of the alerts fail in a row, so after the first press the button is still
    // there. The second press brings the notice about the earlier submission and sends nothing.
    held.faults = { alerts: [down, down] };
    throw new TypeError('Failed to fetch');
  });
  await open();
  await press('更新资质证照');
  await press('提交');
  await press('提交');
  expect(screen.getByText(earlierTaken)).toBeOnTheScreen();
  expect(submissions(sent)).toHaveLength(1);
});

test('a submission goes out also when the user leaves right after the press', async () => {
  let answer = (_: object) => {};
  // The request stays open until answer is called, so the test decides when the reply comes.
  const submit = [new Promise((resolve) => (answer = resolve))];
  const sent = keep({ alerts: [other], license: full(), faults: { submit } });
  await open();
  await press('更新资质证照');
  await press('提交', 0);
  act(() => navigation.goBack());
  act(() => useShownScreen.setState({ key: navigation.getCurrentRoute()?.key }));
  await settle(1000);
  expect(submissions(sent)).toMatchObject([{ shopId: String(shop), legalPersonInfo: { name: '王芳' } }]);
  // The submission is still waiting for its reply, but its progress notice must not cover the
  // screen to which the user went back.
  expect(screen.queryByText('提交中')).toBeNull();
  answer({ code: 200, data: true });
  await settle();
  expect(screen.getAllByText('提交成功')).not.toHaveLength(0);
});

test('a submission that a notification for a tab has cut off right after the press is not offered again', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, name: '' };
  const sent = keep({ alerts: [other], license });
  await open();
  await press('更新资质证照');
  fireEvent.changeText(field('营业执照名称'), '新公司');
  await settle();
  await press('提交', 0);
  // The navigation takes the user away before the submission has had time to finish.
  act(() => navigation.dispatch(openAbove('Task')));
  await settle(1000);
  expect(submissions(sent)).toMatchObject([{ businessLicense: { name: '新公司' } }]);
  screen.unmount();
  await open();
  await press('更新资质证照');
  // The stored name is still empty. Had the editing been kept after it was sent, '新公司' would stand
  // here.
  expect(field('营业执照名称').props.value).toBe('');
});

test('what a colleague has submitted takes the place of an editing', async () => {
  const held: Held = { alerts: [food], license: full() };
  keep(held);
  await open();
  await press('更新资质证照');
  fireEvent.changeText(field('食品经营许可证号'), 'JY99');
  // The status changes on the service alone, without a press here. The next reading drops 'JY99'
  // and locks the fields.
  held.status = 'AUDITING';
  await reconnect();
  expect(field('食品经营许可证号').props).toMatchObject({ editable: false, value: 'JY23' });
  expect(screen.queryByText('拍照')).toBeNull();
});

test('another shop starts with a form of its own, once what was begun for the last one is sent', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, name: '' };
  const held: Held = { alerts: [other], license };
  const sent = keep(held);
  await open();
  await press('更新资质证照');
  fireEvent.changeText(field('营业执照名称'), '新公司');
  // The next shop has no legal person, so a name left over from the old form would show at the
  // end.
  held.license = { ...full(), legalPersonInfo: undefined };
  useShop(String(shop + 1));
  await settle();
  expect(navigation.getCurrentOptions()).toMatchObject({ title: `${shop} 示例店` });
  // The shop in use is already the new one, but the body has to carry the number of the shop for
  // which the editing began.
  await press('提交');
  expect(submissions(sent)).toMatchObject([{ shopId: String(shop), businessLicense: { name: '新公司' } }]);
  expect(navigation.getCurrentOptions()).toMatchObject({ title: `${shop + 1} 示例店` });
  await showPerson();
  expect(field('法定代表人姓名').props).toMatchObject({ value: '', editable: false });
});

test('a photo fills its group, where what it left out can be typed', async () => {
  const license = full();
  license.foodBusinessLicense = { ...license.foodBusinessLicense, image: undefined };
  // The photo gives two spellings of a date and no number. The first is shown as 2024年05月01日 and
  // the year 2999 as 长期. The number is emptied, as the reading replaces the whole group, and can
  // then be typed.
  keep({ alerts: [other], license, read: { issueDate: '2024年5月1日', validToDate: '29991231' } });
  await open();
  await press('更新资质证照');
  await press('拍照');
  expect(screen.getByText('请仔细核对食品经营许可证发证日期和有效期')).toBeOnTheScreen();
  expect(screen.getByText('2024年05月01日')).toBeOnTheScreen();
  expect(screen.getByText('有效期 至 长期')).toBeOnTheScreen();
  expect(field('食品经营许可证号').props).toMatchObject({ editable: true, value: '' });
});

test('a photo that was given up, or that says nothing, changes nothing', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, image: undefined };
  keep({ alerts: [other], license, read: null });
  await open();
  await press('更新资质证照');
  // The upload has asked whether to try again.
  mockUploadFile.mockRejectedValueOnce(new Error('上传失败'));
  // The upload fails here, and the screen must not ask a second time whether to try again.
  await press('拍照');
  expect(screen.queryByText('重试')).toBeNull();
  // Now the upload works but the reading finds nothing: the old values stay, and the photo is not
  // taken either, so the button is still there.
  await press('拍照');
  expect(screen.getByText('图片识别失败请重新上传！')).toBeOnTheScreen();
  expect(field('营业执照名称').props.value).toBe('示例公司');
  expect(screen.getByText('拍照')).toBeOnTheScreen();
});

test('who leaves while a photo is read hears no more of it', async () => {
  const license = full();
  license.businessLicense = { ...license.businessLicense, image: undefined };
  let fail = (_: Error) => {};
  // A promise runs its function at once, so fail is the real reject before the service starts.
  const reading = new Promise((_, reject) => {
    fail = reject;
  });
  keep({ alerts: [other], license, faults: { 'business-license': [reading] } });
  await open();
  await press('更新资质证照');
  await press('拍照');
  expect(screen.getByText('ocr识别中')).toBeOnTheScreen();
  act(() => navigation.goBack());
  await settle();
  expect(screen.queryByText('ocr识别中')).toBeNull();
  // The reading fails after the user has left. The question whether to try again would now come up
  // over another screen.
  fail(new TypeError('Failed to fetch'));
  await settle(1000);
  expect(screen.queryByText('图片没有识别，是否重试？')).toBeNull();
});

test('certificates that could not be read do not look empty', async () => {
  const held: Held = {
    alerts: [],
    license: full(),
    faults: { license: [{ code: 500, message: '服务繁忙' }] },
  };
  keep(held);
  await open();
  // No fields at all, rather than empty ones that look as if the shop had no certificates. The
  // fault is used up by then, so loading again succeeds.
  expect(screen.queryByLabelText('营业执照名称')).toBeNull();
  await press('重新加载');
  expect(field('营业执照名称').props.value).toBe('示例公司');
});

test('without a shop nothing is asked', async () => {
  // Takes back the shop that beforeEach has set; the user stays logged in.
  act(() => useAuth.setState({ currentShopInfo: undefined }));
  const sent = keep({ alerts: [], license: null });
  await open();
  expect(sent).toEqual([]);
});
