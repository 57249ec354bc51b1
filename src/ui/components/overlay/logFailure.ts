/** Writes what a kit overlay could not do to the development log. */
export const logFailure = (name: string, failure: unknown) => {
  if (__DEV__) console.error(`组件：${name} 出错`, failure);
};
