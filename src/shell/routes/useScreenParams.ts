import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { RootParams } from './params';

/** The direct parameters, and those of `message` that are not given directly. */
export const mergeMessage = <Params extends object>(params: object | undefined): Partial<Params> => {
  const { message, ...direct } = (params ?? {}) as { message?: unknown };
  const given = Object.entries(direct).filter(([, value]) => value !== undefined);
  const nested = typeof message === 'object' ? message : undefined;
  return { ...nested, ...Object.fromEntries(given) } as Partial<Params>;
};

/** The parameters of a screen that the app and its web pages open; a page nests them in `message`. */
export const useScreenParams = <Name extends keyof RootParams>() =>
  mergeMessage<NonNullable<RootParams[Name]>>(useContext(NavigationRouteContext)?.params);

/** The route under which the screen was opened: some screens serve several. */
export const useScreenName = () => useContext(NavigationRouteContext)?.name;
