import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { WebViewProps as VendorProps } from 'react-native-webview';
import {
  createOnShouldStartLoadWithRequest,
  defaultOriginWhitelist,
} from 'react-native-webview/lib/WebViewShared';
import { phone } from '../phone';

const { WebView } = jest.requireActual<typeof import('.')>('./index.tsx');

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockView: { props: VendorProps; run: (script: string) => void } = { props: {}, run: () => {} };

jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  return {
    WebView: ({ ref, ...props }: VendorProps & { ref: object }) => {
      mockView.props = props;
      useImperativeHandle(ref, () => ({ injectJavaScript: (script: string) => mockView.run(script) }));
      return null;
    },
  };
});

const own = 'shop-app://webview?url=/x';

/** Shows a page that follows a link, and tells what the app and what the phone are asked to open. */
const follow = async (page: string, link: string, { isNewWindow = false, isTopFrame = true } = {}) => {
  const opened = { byApp: [] as string[], byPhone: [] as string[] };
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => opened.byPhone.push(address));
  render(
    <WebView
      url={page}
      headers={{}}
      origins={['https://shop.test']}
      ownScheme="shop-app:"
      onLink={(address) => opened.byApp.push(address)}
      onMessage={() => {}}
      onCanGoBack={() => {}}
      renderLoading={() => null}
      renderError={() => null}
    />,
  );
  const { props } = mockView;
  const postMessage = (data: string) =>
    props.onMessage?.({ nativeEvent: { url: page, data } } as Parameters<typeof props.onMessage>[0]);
  // The parameter `window` hides the global one, so the injected script finds this `postMessage`.
  mockView.run = (script) => new Function('window', script)({ ReactNativeWebView: { postMessage } });
  if (isNewWindow) props.onOpenWindow?.({ nativeEvent: { targetUrl: link } } as never);
  else {
    createOnShouldStartLoadWithRequest(
      () => {},
      props.originWhitelist ?? defaultOriginWhitelist,
      props.onShouldStartLoadWithRequest,
    )({ nativeEvent: { url: link, isTopFrame } } as never);
  }
  // The library opens an address only once the promise of `canOpenURL` has settled, so the result
  // is read a tick later.
  await new Promise(process.nextTick);
  return opened;
};

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  beforeEach(() => {
    phone.os = os;
  });

  test('only the pages of the app may follow its own links', async () => {
    expect(await follow('https://shop.test/notice', own)).toEqual({ byApp: [own], byPhone: [] });
    // The script does run here, but its message comes from other.test, which is not in `origins`,
    // and is dropped.
    expect(await follow('https://other.test/', own)).toEqual({ byApp: [], byPhone: [] });
  });

  test('any page may call somebody and open other apps', async () => {
    // Only on Android does the whitelist hold `tel:*`, which brings the call to the component; on
    // iOS the library passes it to `Linking`.
    const call = os === 'android' ? { byApp: ['tel:400'], byPhone: [] } : { byApp: [], byPhone: ['tel:400'] };
    expect(await follow('https://other.test/', 'tel:400')).toEqual(call);
    expect(await follow('https://other.test/', 'mailto:a@b.c')).toEqual({
      byApp: [],
      byPhone: ['mailto:a@b.c'],
    });
  });
});

test('an iPhone tells of a frame, which may be another site’s, and its links to the app lead nowhere', async () => {
  phone.os = 'ios';
  // The page is one of the `origins`, so only `isTopFrame` can stop this link.
  const opened = await follow('https://shop.test/notice', own, { isTopFrame: false });
  expect(opened).toEqual({ byApp: [], byPhone: [] });
});

test('a link to a new window is no way around it', async () => {
  phone.os = 'android';
  expect(await follow('https://other.test/', own, { isNewWindow: true })).toEqual({ byApp: [], byPhone: [] });
  expect(await follow('https://other.test/', 'https://a.test/', { isNewWindow: true })).toMatchObject({
    byApp: ['https://a.test/'],
  });
});
