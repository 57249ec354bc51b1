/*
 * Checks that the inspector search survives answers arriving out of order. The played service
 * delays the first keyword longer than the second, so the stale answer lands last and must not
 * replace the newer one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { createRef } from 'react';
import { ApiProvider } from '@/shell/ApiProvider';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { InspectorSheet } from './InspectorSheet';
import type { PopupSheetHandle } from './PopupSheet';

test('an answer to an older search changes nothing', async () => {
  playServices(async ({ query: { keyword } }) => {
    // 张 is answered after 3000 ms and 李 after 100 ms, so the answer to the second search overtakes
    // the first.
    await delay(keyword === '张' ? 3000 : 100);
    return { code: 200, data: [{ userId: 1, nickName: `${keyword}强`, staffCode: '20013' }] };
  });
  const sheet = createRef<PopupSheetHandle>();
  render(
    <ApiProvider>
      <InspectorSheet
        popupSheetRef={sheet}
        canNameOutside
        type="OUT"
        onTypeChange={() => {}}
        onSelect={() => {}}
      />
      <Portal.Host />
    </ApiProvider>,
  );
  act(() => sheet.current?.onOpen());
  await settle(400);
  for (const text of ['张', '李']) {
    fireEvent.changeText(screen.getByPlaceholderText(/工号/), text);
    await settle(400);
  }
  // Waits past the 3000 ms delay; otherwise the late answer could not show up to be ruled out.
  await settle(5000);
  expect(screen.getByText('李强 (20013)')).toBeTruthy();
  expect(screen.queryByText(/张强/)).toBeNull();
});
