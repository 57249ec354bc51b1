// Every test has a clock of its own, which `settle` moves. What only waits for its turn needs none.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));
