import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { TextInput } from 'react-native';
import { host as appState } from '@/platform/appState/index.web';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { navigation, openScreens } from '../../jest/screens';
import { keepForSameUser } from './loginEnd';
import { openAbove } from './navigation/openAbove';
import { resetLogin } from './resetLogin';
import { useAuth } from './stores/useAuth';
import { useFoundDraft, useKeepDraft } from './useDraft';

let forget = () => {};

interface FormProps {
  about: string;
  isAdding?: boolean;
  isSending?: boolean;
}

function Form({ about, ...work }: FormProps) {
  const [text, setText] = useState(useFoundDraft<string>(about) ?? '');
  forget = useKeepDraft(about, () => text, work);
  return <TextInput testID="field" value={text} onChangeText={setText} />;
}

/** Draws its field alone when that changes. */
function FieldForm({ about }: FormProps) {
  const form = useForm({ defaultValues: { text: useFoundDraft<string>(about) ?? '' } });
  useKeepDraft(about, () => form.getValues('text'), { form });
  return (
    <Controller
      control={form.control}
      name="text"
      render={({ field }) => <TextInput testID="field" value={field.value} onChangeText={field.onChange} />}
    />
  );
}

const open = (about: string, isAdding?: boolean) =>
  render(
    <OverlayHost>
      <Form about={about} isAdding={isAdding} />
    </OverlayHost>,
  );
const write = () => fireEvent.changeText(screen.getByTestId('field'), '已清洁');
const held = () => screen.getByTestId('field').props.value;
const actIn = (roleId: number) => useAuth.getState().setCurrentRole({ roleId, roleCategory: '2' });
const logIn = (shUserId: number) =>
  act(() => {
    useAuth.setState({ user: { shUserId }, token: `${shUserId}` });
    actIn(1);
  });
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
      open('整改 7');
      expect(held()).toBe('');
      endLogin();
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
  screen.unmount();
  const forms = [render(<Form about="整改 7" />), render(<FieldForm about="整改 8" />)];
  const writeAll = (text: string) => {
    for (const { getByTestId } of forms) fireEvent.changeText(getByTestId('field'), text);
  };
  writeAll('已清洁');
  appState.set('background');
  writeAll('');
  const found = jest.fn();
  keepForSameUser('drafts', () => ({}), found);
  const held = { values: '', isShort: false };
  expect(found).toHaveBeenCalledWith({ '整改 7': held, '整改 8': held });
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

const Writing = () => <Form about="整改 7" />;
const Sending = () => <Form about="整改 7" isSending />;
const openTab = () => navigation.dispatch(openAbove('Task'));

test.each<[string, string, ComponentType, (() => void)[]]>([
  ['waits after a notification for a tab', '已清洁', Writing, [openTab]],
  ['is left to its submit by such a notification', '', Sending, [openTab]],
  [
    'is given up by the way back, also in another role',
    '',
    Writing,
    [() => actIn(2), () => navigation.goBack()],
  ],
])('what was written %s', (_, expected, TaskFeedback, steps) => {
  screen.unmount();
  openScreens({ Main: '首页', TaskFeedback }, [{ name: 'Main' }, { name: 'TaskFeedback' }]);
  write();
  for (const step of steps) act(step);
  expect(navigation.getCurrentRoute()?.name).toBe('Main');
  screen.unmount();
  open('整改 7');
  expect(held()).toBe(expected);
});

test('what was written waits when another role takes its form away', () => {
  act(() => actIn(2));
  screen.unmount();
  open('整改 7');
  expect(held()).toBe('已清洁');
});
