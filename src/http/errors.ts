import { type AxiosError, type AxiosResponse, isAxiosError } from 'axios';

/** A reply that the service itself marks as failed. */
export class ServerError extends Error {
  name = 'ServerError';

  constructor(
    message = '服务器异常',
    readonly response?: AxiosResponse,
  ) {
    super(message);
  }
}

export class UnauthorizedError extends Error {
  name = 'UnauthorizedError';

  constructor(message = '当前用户未登录或登录已过期') {
    super(message);
  }
}

/** Makes nothing of a failure, unless the login has ended: whatever follows would go out without one. */
export const passLoginEnd = (error: unknown): undefined => {
  if (error instanceof UnauthorizedError) throw error;
};

export class ForbiddenError extends Error {
  name = 'ForbiddenError';

  constructor(message = '没有权限') {
    super(message);
  }
}

/** The phone had no network: the request has not reached the service. */
export class UnsentError extends Error {
  name = 'UnsentError';
}

/** Whether a request ended without an answer: the service may have done what it was asked. */
export const isUnanswered = (error: unknown): error is AxiosError => isAxiosError(error) && !error.response;

/** Whether the service may have done what it was asked for all the same, and only its reply was lost. */
export const isInDoubt = (error: unknown) =>
  ![ServerError, UnauthorizedError, UnsentError].some((kind) => error instanceof kind);

/** Told when an earlier submit, still under way or in doubt, was taken: what was written since has not been sent. */
export const earlierTaken = '上次提交的内容已生效，本次未重复提交';
