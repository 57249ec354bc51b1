// Every test has a clock of its own, which only `settle` moves. It never goes back: else what the test before has loaded
// would pass for new. What merely waits for its turn needs no clock.
beforeEach(() =>
  jest.useFakeTimers({
    now: Math.max(Date.now(), jest.getRealSystemTime()),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  }),
);
