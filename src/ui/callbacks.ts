/** The callbacks of the kit's mini-program style calls. */
export interface Callbacks<Result> {
  success?: (result: Result) => void;
  fail?: (failure: { errMsg: unknown }) => void;
  complete?: (result: Result | { errMsg: unknown }) => void;
}

/** Hands a result to `success`, then to `complete`, and gives it back. */
export const successHandler =
  <Result>({ success, complete }: Callbacks<Result>) =>
  (result: Result) => {
    success?.(result);
    complete?.(result);
    return result;
  };

/** Hands a failure to `fail`, then to `complete`, and gives it back. */
export const errorHandler =
  <Result>({ fail, complete }: Callbacks<Result>) =>
  <Failure extends { errMsg: unknown }>(failure: Failure) => {
    fail?.(failure);
    complete?.(failure);
    return failure;
  };
