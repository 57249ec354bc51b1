import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { closeAllOverlays } from '@/ui/components/overlay/rootOverlay';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';

// What a test leaves open over the screens would stand in the next one.
afterEach(() =>
  act(() => {
    closeAllOverlays();
    hideToast();
  }),
);

/** Lets time pass on the test's clock, and shows what has come about. Without a length: only what is due already. */
export const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

type Found = ReturnType<typeof screen.getByText>;

/** Presses a text, or whatever else was found, and gives a sheet the time to come or go. */
export const press = async (target: string | RegExp | Found | undefined, ms = 500) => {
  const found = typeof target === 'string' || target instanceof RegExp ? screen.getByText(target) : target;
  if (!found) throw new Error('There is nothing to press');
  fireEvent.press(found);
  await settle(ms);
};

/** Pulls the list on screen, to load it again. */
export const pull = async () => {
  act(() => {
    screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  });
  await settle();
};
