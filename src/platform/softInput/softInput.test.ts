/*
 * Checks that requests to avoid the keyboard may overlap: ending one leaves the offset of another
 * still held in force.
 */
import { AvoidSoftInput } from 'react-native-avoid-softinput';

const { softInput } = jest.requireActual<typeof import('.')>('./index.ts');

// The proxy creates a mock at first access and keeps it, so the module and `state` see the same
// calls.
jest.mock('react-native-avoid-softinput', () => ({
  AvoidSoftInput: new Proxy(
    {},
    { get: (calls: Record<string, jest.Mock>, name: string) => (calls[name] ??= jest.fn()) },
  ),
}));

const state = () => [
  jest.mocked(AvoidSoftInput.setEnabled).mock.lastCall?.[0],
  jest.mocked(AvoidSoftInput.setAvoidOffset).mock.lastCall?.[0],
];

test('a field stays clear of the keyboard though the screen beneath lets go after its own has opened', () => {
  const endBeneath = softInput.avoid();
  const endAbove = softInput.avoid(70);
  endBeneath();
  expect(state()).toEqual([true, 70]);
  const endSheet = softInput.avoid(20);
  endSheet();
  expect(state()).toEqual([true, 70]);
  endAbove();
  expect(state()).toEqual([false, 0]);
});
