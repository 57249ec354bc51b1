/**
 * The error without the records that libraries hang on it: a request's holds the login token and what the
 * user typed.
 */
export const bareError = (error: unknown) => {
  if (!(error instanceof Error)) return new Error(String(error));
  const bare = new Error(error.message);
  bare.name = error.name;
  bare.stack = error.stack;
  return bare;
};
