/*
 * Checks that the address of a chosen video, once parsed and decoded, leads back to "50% #3.mp4",
 * whether the picker gave it raw or encoded.
 */
import { phone } from '../phone';

const { cropPicker } = jest.requireActual<typeof import('.')>('./index.ts');

const mockPick = jest.fn();
// The factory runs while the module above loads, before `mockPick` has a value, so it is read only
// on a call.
jest.mock('react-native-image-crop-picker', () => ({ openPicker: () => mockPick() }));

test.each([
  ['android', 'file:///Movies/50% #3.mp4'],
  ['ios', 'file:///tmp/50%25%20%233.mp4'],
] as const)('on %s the address of a chosen video leads to it: %s', async (os, path) => {
  phone.os = os;
  mockPick.mockResolvedValue([{ path }]);
  const [file] = await cropPicker.openPicker({ maxFiles: 1 } as Parameters<typeof cropPicker.openPicker>[0]);
  expect(decodeURIComponent(new URL(file?.path ?? '').pathname)).toMatch(/\/50% #3\.mp4$/);
});
