/*
 * Exercises the two ways to pick a person, PersonnelFilter opened through a ref and
 * TransferPersonSelectPopup opened through a prop. The filter tests share openFilter, which
 * records choices and visibility changes in one array so that their order can be compared. The
 * cases cover local and service search, a failed load with a retry, and the exclusion of the
 * signed-in user.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ApiProvider } from '@/shell/ApiProvider';
import { useAuth } from '@/shell/stores/useAuth';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { Person } from './PersonList';
import { PersonnelFilter } from './PersonnelFilter';
import type { PopupSheetHandle } from './PopupSheet';
import { TransferPersonSelectPopup } from './TransferPersonSelectPopup';

/**
 * The mix is deliberate input for the labels: one person has no phone, and one carries nickname in
 * place of nickName.
 */
const people: Person[] = [
  { userId: 1, nickName: '张 强', phone: '13800011234' },
  { userId: 2, nickName: '李芳' },
  { userId: 3, nickname: '张洋', phone: '13800015678' },
];

/**
 * The given props are spread last and can replace the default handlers. The returned open function
 * opens the same sheet again without a new render.
 */
async function openFilter(props: Partial<Parameters<typeof PersonnelFilter>[0]>) {
  const sheet = createRef<PopupSheetHandle>();
  const events: unknown[] = [];
  render(
    <ApiProvider>
      <PersonnelFilter
        popupSheetRef={sheet}
        onSelect={(person) => events.push(person.userId)}
        onVisibleChange={(visible) => events.push(visible)}
        {...props}
      />
      <Portal.Host />
    </ApiProvider>,
  );
  const open = async () => {
    act(() => sheet.current?.onOpen());
    await settle(400);
  };
  await open();
  return { events, open };
}

const type = async (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('请输入人员名称'), text);
  await settle(300);
};

// Blanks alone leave the three people in place, 张 keeps two of them, and 强 with a leading blank
// still finds 张 强.
test.each([
  ['  ', ['张 强 (1234)', '李芳', '张洋 (5678)']],
  ['张', ['张 强 (1234)', '张洋 (5678)']],
  [' 强', ['张 强 (1234)']],
])('a search for "%s" finds %j', async (text, found) => {
  await openFilter({ userData: people });
  await type(text);
  // Filtering the full list of labels by what is on screen proves absence as well as presence: a
  // label that should have gone would make the arrays differ.
  expect(['张 强 (1234)', '李芳', '张洋 (5678)'].filter((name) => screen.queryByText(name))).toEqual(found);
});

test('a choice is handed over before the sheet goes, and the next opening starts anew', async () => {
  const { events, open } = await openFilter({ userData: people });
  await type('张');
  fireEvent.press(screen.getByText('张洋 (5678)'));
  await open();
  // The first true is the opening, 3 is the chosen 张洋, false is the closing and the last true is
  // the second opening.
  expect(events).toEqual([true, 3, false, true]);
  // 李芳 does not match 张, so seeing her shows that the earlier search text is gone.
  expect(screen.getByText('李芳')).toBeTruthy();
});

test('who searches at the service gets each text, and all that was found is shown', async () => {
  const onTextChange = jest.fn();
  await openFilter({ userData: people, isInterfaceSearch: true, onTextChange });
  // No name or phone in the data contains 8001, so a local filter would have hidden 李芳.
  await type('8001');
  expect(onTextChange.mock.calls).toEqual([['8001']]);
  expect(screen.getByText('李芳')).toBeTruthy();
});

test('people who could not be loaded are not called missing, and load again', async () => {
  let isDown = true;
  // The flag is read at each request, so flipping it later makes the retry succeed.
  playServices(() => (isDown ? { code: 500, msg: '服务繁忙' } : { code: 200, data: people }));
  await openFilter({});
  expect(screen.queryByText('暂无数据')).toBeNull();
  isDown = false;
  await press('重新加载');
  expect(screen.getByText('李芳')).toBeTruthy();
});

test('nobody hands a task over to themselves', async () => {
  // The stored id is the string 1 while the person has the number 1, so the comparison has to
  // bridge the two types.
  useAuth.getState().signIn({ shUserId: '1' });
  const onClose = jest.fn();
  render(
    <ApiProvider>
      <TransferPersonSelectPopup visible userData={people} onSelect={() => {}} onClose={onClose} />
      <Portal.Host />
    </ApiProvider>,
  );
  await settle(400);
  expect(screen.queryByText(/张 强/)).toBeNull();
  fireEvent.press(screen.getByText('张洋(5678)'));
  expect(onClose).toHaveBeenCalledTimes(1);
});
