declare global {
  /** Held by `mmkv.js`. */
  var keyValueStores: Map<string, { values: Map<string, unknown> }>;
}

/** Leaves the phone no room for another value during some work. */
export const onFullPhone = async (work: () => unknown) => {
  const spies = [...keyValueStores.values()].map(({ values }) =>
    jest.spyOn(values, 'set').mockImplementation(() => {
      throw new Error('Failed to set value');
    }),
  );
  try {
    await work();
  } finally {
    for (const spy of spies) spy.mockRestore();
  }
};
