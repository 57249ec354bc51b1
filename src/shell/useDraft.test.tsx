import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { host as appState } from '@/platform/appState/index.web';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { keepForSameUser } from './loginEnd';
import { resetLogin } from './resetLogin';
import { useAuth } from './stores/useAuth';
import { useFoundDraft, useKeepDraft } from './useDraft';

let forget = () => {};

function Form({ about, isAdding }: { about: string; isAdding?: boolean }) {
  const [text, setText] = useState(useFoundDraft<string>(about) ?? '');
  forget = useKeepDraft(about, () => text, isAdding);
  return <TextInput testID="field" value={text} onChangeText={setText} />;
}

const open = (about: string, isAdding?: boolean) =>
  render(
    <OverlayHost>
      <Form about={about} isAdding={isAdding} />
    </OverlayHost>,
  );
const write = () => fireEvent.changeText(screen.getByTestId('field'), '已清洁');
const held = () => screen.getByTestId('field').props.value;
const logIn = (shUserId: number) => act(() => useAuth.getState().signIn({ shUserId }));
const endLogin = () => {
  act(resetLogin);
  screen.unmount();
};

beforeEach(() => {
  logIn(1);
  open('整改 7');
  write();
});
afterEach(() => act(resetLogin));

test('what was written when the login ended waits for the same user, once', () => {
  endLogin();
  logIn(1);
  open('整改 8');
  expect(held()).toBe('');
  // Nor is it lost with a second login in which the form stays closed.
  endLogin();
  logIn(1);
  open('整改 7');
  expect(held()).toBe('已清洁');
  screen.unmount();
  open('整改 7');
  expect(held()).toBe('');
});

test.each<[string, () => void]>([
  [
    'another user has been there',
    () => {
      endLogin();
      logIn(2);
      act(resetLogin);
    },
  ],
  [
    'it was left before',
    () => {
      screen.unmount();
      act(resetLogin);
    },
  ],
  [
    'it was sent',
    () => {
      forget();
      endLogin();
    },
  ],
])('a form begins anew when %s', (_, happen) => {
  happen();
  logIn(1);
  open('整改 7');
  expect(held()).toBe('');
});

test('a file that was being added has to be added again', () => {
  screen.unmount();
  open('整改 7', true);
  write();
  endLogin();
  logIn(1);
  open('整改 7');
  expect(held()).toBe('已清洁');
  expect(screen.getByText(/正在添加的照片或文件没有保存/)).toBeOnTheScreen();
});

test('a form that is emptied behind another app is found empty when the phone ends the app there', () => {
  appState.set('background');
  fireEvent.changeText(screen.getByTestId('field'), '');
  const found = jest.fn();
  keepForSameUser('drafts', () => ({}), found);
  expect(found).toHaveBeenCalledWith({ '整改 7': { values: '', isShort: false } });
  appState.set('active');
});

test.each([
  ['that was not begun leaves what the one beneath holds', '', '已清洁'],
  ['that was begun counts', '已更换', '已更换'],
])('a second form of the same thing %s', (_, text, expected) => {
  const upper = render(<Form about="整改 7" />);
  fireEvent.changeText(upper.getByTestId('field'), text);
  act(resetLogin);
  upper.unmount();
  logIn(1);
  open('整改 7');
  expect(held()).toBe(expected);
});
