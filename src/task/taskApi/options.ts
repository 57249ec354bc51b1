import type { QueryKey, UseMutationOptions, UseQueryOptions } from '@tanstack/react-query';

export type QueryOptions<Data> = Partial<UseQueryOptions<Data>>;

export type ParamsOptions<Data, Params> = QueryOptions<Data> & { params: Params };

/** For hooks without a key of their own; some make the screen's key one element of theirs. */
export type KeyedOptions<Data, Params, Key = QueryKey> = Omit<ParamsOptions<Data, Params>, 'queryKey'> & {
  queryKey: Key;
};

export type MutationOptions<Data, Variables> = Omit<UseMutationOptions<Data, Error, Variables>, 'mutationFn'>;
