/*
 * Checks where portal entries stand, when they are drawn and who is asked about the back button.
 * The tests render real hosts and read the resulting tree: its texts in order, the stacking order
 * of layers, and what counts as hidden. Entries and hosts live in module state of the portal, so
 * views added by a call are removed through the key they got.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, TextInput } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { openRootOverlay } from '../overlay/openRootOverlay';
import { OverlayHost } from '../overlay/rootOverlay';
import { PopupComponent } from '../popup/PopupComponent';
import { Portal } from './Portal';

/**
 * The texts come in tree order, so comparing the list also checks what is drawn after what.
 */
const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);

const added = (text: string) => {
  let key = '';
  act(() => {
    key = Portal.add(<Text>{text}</Text>);
  });
  return () => act(() => Portal.remove(key));
};

test('what is opened over a root overlay stands above it and outlives it', async () => {
  render(
    <OverlayHost>
      <Text>屏幕</Text>
      <Portal>
        <Text>屏幕的弹窗</Text>
      </Portal>
      <Portal.Host />
    </OverlayHost>,
  );
  // Replaced by the overlay's own answer function as soon as its content is drawn; calling it
  // later closes the overlay.
  let close = (_: string) => {};
  await act(async () => {
    openRootOverlay('ask', {}, '不', (answer) => {
      close = answer;
      return <Text>确认框</Text>;
    });
  });
  // A call names no layer, so the entry goes to the newest host that is not hidden, here the one
  // that came with the overlay.
  const removeToast = added('提示');
  expect(texts()).toEqual(['屏幕', '屏幕的弹窗', '确认框', '提示']);
  await act(async () => close('好'));
  // When the overlay's host goes, its cleanup hands the entry to the newest host left, so the text
  // survives the closing.
  expect(texts()).toEqual(['屏幕', '屏幕的弹窗', '提示']);
  removeToast();
  expect(texts()).toEqual(['屏幕', '屏幕的弹窗']);
});

test('the panel opened last stands on top, whichever was mounted first', () => {
  const draw = (first: boolean, second: boolean) => (
    <>
      <Portal>
        <PopupComponent visible={first} overlay={false}>
          <Text>甲</Text>
        </PopupComponent>
      </Portal>
      <Portal>
        <PopupComponent visible={second} overlay={false}>
          <Text>乙</Text>
        </PopupComponent>
      </Portal>
      <Portal.Host />
    </>
  );
  // Both are mounted closed, which gives the second entry the higher order. Opening the first one
  // last must lift it above that.
  const { rerender } = render(draw(false, false));
  const height = (text: string) => {
    // The entry's own layer is the outermost one with a stacking order.
    let found = 0;
    // Walks up to the root and overwrites the value at each layer that has a zIndex, so the
    // outermost one remains; layers without one leave it as it was.
    for (let view = screen.getByText(text).parent; view; view = view.parent) {
      found = StyleSheet.flatten(view.props?.style)?.zIndex ?? found;
    }
    return found;
  };
  rerender(draw(false, true));
  rerender(draw(true, true));
  expect(height('甲')).toBeGreaterThan(height('乙'));
});

/** Like a phone's text field: it shows what was typed, and puts back the text that it is given if that differs. */
function Field({
  value,
  onType,
  onPutBack,
}: Record<'onType' | 'onPutBack', (text: string) => void> & { value: string }) {
  const [shown, setShown] = useState(value);
  // Runs after each drawing in which either text changed. If the field was drawn with the old
  // value after typing, the two differ and the old text is put back, which the test detects.
  useLayoutEffect(() => {
    if (shown === value) return;
    onPutBack(value);
    setShown(value);
  }, [shown, value, onPutBack]);
  return (
    <TextInput
      testID="field"
      onChangeText={(text) => {
        onType(text);
        setShown(text);
      }}
    />
  );
}

function ReasonScreen({ onPutBack }: { onPutBack: (text: string) => void }) {
  const [reason, setReason] = useState('');
  return (
    <>
      <Portal>
        <Field value={reason} onType={setReason} onPutBack={onPutBack} />
      </Portal>
      <Text>{reason}</Text>
      <Portal.Host />
    </>
  );
}

test('a field whose text the screen holds is never given the text before', () => {
  const onPutBack = jest.fn();
  render(<ReasonScreen onPutBack={onPutBack} />);
  const field = screen.getByTestId('field');
  // One act keeps both events in the same turn: the capture event redraws the entry, and the typed
  // text changes the screen's state. The field must then see both new texts at once.
  act(() => {
    fireEvent(field, 'changeCapture');
    fireEvent.changeText(field, '过期');
  });
  expect(screen.getByText('过期')).toBeOnTheScreen();
  expect(onPutBack).not.toHaveBeenCalled();
});

test('a popup gives way to the screen that opens above its own, and is there again on the way back', () => {
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef<Record<'Form' | 'Message', undefined>>();
  const close = jest.fn(() => true);
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Form">
          {() => (
            <Portal>
              <PopupComponent visible onRequestClose={close}>
                <Text>原因</Text>
              </PopupComponent>
            </Portal>
          )}
        </Stack.Screen>
        <Stack.Screen name="Message">{() => <Text>消息</Text>}</Stack.Screen>
      </Stack.Navigator>
      <Portal.Host />
    </NavigationContainer>,
  );
  // The covered popup stays mounted under display none, so the query has to leave out hidden
  // elements to notice the difference.
  const reason = () => screen.queryByText('原因', { includeHiddenElements: false });
  expect(reason()).toBeTruthy();

  act(() => navigation.navigate('Message'));
  expect(reason()).toBeNull();
  button.press();
  expect(close).not.toHaveBeenCalled();

  act(() => navigation.goBack());
  expect(reason()).toBeTruthy();
  button.press();
  // Exactly one call: the press while the other screen lay above did not reach the popup.
  expect(close).toHaveBeenCalledTimes(1);
});
