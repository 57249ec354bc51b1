// The server whose page the app would run in: the base address of every service.
globalThis.location = new URL('http://services.test/');

// React asks for the time with each element that it draws, and a mock keeps every call.
globalThis.performance.now = Date.now;

// Long timers, such as the end of a cache's life, do not keep a finished test process alive.
const { setTimeout } = globalThis;
globalThis.setTimeout = Object.assign((...args) => {
  const timer = setTimeout(...args);
  timer.unref?.();
  return timer;
}, setTimeout);

// The provider draws nothing until a phone has told it the insets.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
