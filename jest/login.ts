import { act } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';

/** Has each test of a file begin with a user logged in. The end of the login takes along what was loaded. */
export const logInForEach = (
  login: Partial<ReturnType<typeof useAuth.getState>> = { user: { shUserId: 1 } },
) => {
  beforeEach(() => {
    jest.spyOn(console, 'log').mockImplementation();
    useAuth.setState(login);
  });
  afterEach(() => {
    act(() => {
      // What waits for the same user is gone once another has come.
      useAuth.setState({ user: { shUserId: 'another' } });
      useAuth.setState({ user: undefined });
      // A message outlives the login, and would stand in the next test.
      jest.advanceTimersByTime(2000);
    });
  });
};
