/*
 * Checks the text of the watermark for missing and short user data, and the order in which
 * providers are nested.
 */
import { render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import { setKitApp } from '@/ui/kitApp';
import { ComposeProviders, watermarkText } from './ComposeProviders';

// The app choice outlives a test, so it is put back for the next one.
afterEach(() => setKitApp('main'));

test.each([
  [undefined, ' '],
  [{ nickName: '小明', mobile: '13812345678' }, '小明 5678'],
  [{ nickName: '小明', mobile: null }, '小明 '],
  [{ nickName: null, mobile: '678' }, ' 678'],
])('the watermark of %j reads "%s"', (user, text) => {
  expect(watermarkText(user)).toBe(text);
});

const A = ({ children }: PropsWithChildren) => <View testID="A">{children}</View>;
const B = ({ children }: PropsWithChildren) => <View testID="B">{children}</View>;
const C = ({ children }: PropsWithChildren) => <View testID="C">{children}</View>;

test('the first provider is the outermost', () => {
  setKitApp('vorta');
  render(
    <ComposeProviders components={[A, B, C]}>
      <Text>内容</Text>
    </ComposeProviders>,
  );
  const names = [];
  for (let view = screen.getByText('内容').parent; view; view = view.parent) {
    // Only host views have a string as type; counting components too could list one test ID twice.
    // The climb meets the innermost first, so each name goes to the front.
    if (typeof view.type === 'string' && view.props.testID) names.unshift(view.props.testID);
  }
  expect(names).toEqual(['A', 'B', 'C']);
});
