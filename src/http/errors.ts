import type { AxiosResponse } from 'axios';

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

export class ForbiddenError extends Error {
  name = 'ForbiddenError';

  constructor(message = '没有权限') {
    super(message);
  }
}

/** Whether the service may have done what it was asked for all the same, and only its reply was lost. */
export const isInDoubt = (error: unknown) =>
  !(error instanceof ServerError || error instanceof UnauthorizedError);
