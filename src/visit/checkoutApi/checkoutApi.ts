/*
 * Wraps the requests for signing in and out of shops, reporting addresses and submitting visits in
 * React Query hooks that keep no state of their own. Mutations pass the caller's options on and
 * send the body by POST or PUT; the two shop reads go through `orNull`. Most supervisor calls
 * exist for two services, and there the caller picks the hook that fits the task. Only the report
 * submission picks its path itself, from the body.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions, MutationOptions } from '@/task/taskApi/options';
import { usePost } from '@/task/taskApi/usePost';
import type { ServiceId } from '@/task/types';
import { strategyTaskPaths } from '@/task/vocabulary/strategyTaskPaths';
import type { SignPoint, SignShopInfo } from '../checkoutKit/checkoutState';
import { checkoutPaths } from './checkoutPaths';

export { useRevocation } from '@/shell/useRevocationAction';

/** Where and with which photo a user signs. */
interface SignRecord {
  image: ServiceId;
  lat: SignPoint['latitude'];
  /**
   * The longitude. The disinfection sign-in sends its body with these field names, so renaming
   * this one changes the request.
   */
  log: SignPoint['longitude'];
  /** In metres. */
  distance?: number;
}

/** The task service wants the point under its own names as well. */
type StrategySignRecord = SignRecord & SignPoint;

type OneTask = { taskId?: ServiceId };
type ManyTasks = { taskIds: ServiceId[] };

/** A place that the user says is the shop's true one. */
export interface AddressFeedback extends SignPoint {
  address?: string;
  /** The name of the place. */
  title?: string;
  shopId?: ServiceId;
}

interface ReportSubmission {
  id?: ServiceId;
  taskId?: ServiceId;
  summaryContext?: string;
  /** How items without an answer count. */
  notFilledItemHandleType?: string;
  /** Chooses the task service. */
  isNew?: boolean;
}

/**
 * The numeric `distance` has to be omitted first, because an interface can't extend another and
 * turn a number field into a string.
 */
export interface DisinfectionSignIn extends Omit<SignRecord, 'distance'> {
  taskId: ServiceId;
  /** With four decimals. */
  distance: string;
}

interface DisinfectionSubmission {
  taskId: ServiceId;
  notFilledItemHandleType: string;
  /**
   * Has no `image`, because the photo's id travels beside it as `signOutImage`.
   */
  signOutInfo: Omit<SignRecord, 'image'>;
  summaryContent: string;
  /** The ids of the two pictures. */
  signatureImage: ServiceId;
  signOutImage: ServiceId;
}

/**
 * The options are spread first, so their callbacks pass through while `mutationFn` is the one set
 * here.
 */
const usePut = <Body>(path: string, options?: MutationOptions<unknown, Body>) =>
  useMutation({ ...options, mutationFn: (body) => http.put(path, body) });

export const useSuperiorSignIn = (options?: MutationOptions<unknown, SignRecord & OneTask>) =>
  usePost(checkoutPaths.signInSupervisor, options);

export const useSuperiorBatchSignIn = (options?: MutationOptions<unknown, SignRecord & ManyTasks>) =>
  usePost(checkoutPaths.batchSignInSupervisor, options);

export const useSuperiorSignOut = (options?: MutationOptions<unknown, SignRecord & OneTask>) =>
  usePost(checkoutPaths.sinOutSupervisor, options);

/**
 * Unlike `useSuperiorSignIn`, its body carries the point twice, as `lat` and `log` and as
 * `latitude` and `longitude`.
 */
export const useNewSuperiorSignIn = (options?: MutationOptions<unknown, StrategySignRecord & OneTask>) =>
  usePost(checkoutPaths.newSignInSupervisor, options);

export const useNewSuperiorBatchSignIn = (
  options?: MutationOptions<unknown, StrategySignRecord & ManyTasks>,
) => usePost(checkoutPaths.newBatchSignInSupervisor, options);

export const useNewSuperiorSignOut = (options?: MutationOptions<unknown, StrategySignRecord & OneTask>) =>
  usePost(checkoutPaths.newSinOutSupervisor, options);

/** A shop as the patrol's list of shops has it. */
interface PatrolShop {
  shopId: ServiceId;
  shopName?: string;
  shopType?: string;
  shopAddress?: string;
  latitude?: SignPoint['latitude'];
  longitude?: SignPoint['longitude'];
  headMobile?: string;
}

/**
 * Reads by POST, with the shop ids in the body. No query key is built here, so the one in the
 * options has to differ for different ids, or they share a cached list.
 */
export const useSuperiorShopInfo = ({
  params,
  ...options
}: KeyedOptions<PatrolShop[] | null, { shopIds: (ServiceId | undefined)[] }>) =>
  useQuery({
    ...options,
    queryFn: () => orNull(http.post<PatrolShop[]>(checkoutPaths.getShopInfoSupervisor, params)),
  });

export const useSuperiorUpdateAddress = (options?: MutationOptions<unknown, AddressFeedback>) =>
  usePost(checkoutPaths.updateAddressSupervisor, options);

/**
 * Its path equals that of `useSuperiorUpdateAddress`, though each has its own entry in
 * `checkoutPaths`.
 */
export const useUpdateAddress = (options?: MutationOptions<unknown, AddressFeedback>) =>
  usePost(checkoutPaths.updateAddress, options);

export const useSubmitReport = (options?: MutationOptions<unknown, ReportSubmission>) =>
  useMutation({
    ...options,
    // `isNew` stays in the body that is sent. A report without it goes to `submitReport`.
    mutationFn: (body) => {
      const path = body.isNew ? strategyTaskPaths.strategySubmitPatrolTask : checkoutPaths.submitReport;
      return http.post(path, body);
    },
  });

/** Signs a disinfection company in. */
export const useTaskSignIn = (options?: MutationOptions<unknown, DisinfectionSignIn>) =>
  usePut(checkoutPaths.taskSingIn, options);

/** Submits a disinfection task and signs out. */
export const useSubmitCheckout = (options?: MutationOptions<unknown, DisinfectionSubmission>) =>
  usePut(checkoutPaths.submitCheckout, options);

/** The shop of a disinfection task. */
export const useShopInfo = ({
  params: { taskId },
  ...options
}: KeyedOptions<SignShopInfo | null, { taskId?: ServiceId }>) =>
  useQuery({
    ...options,
    // Task 42 is read from `/qv-api/disinfection/task/42/sign-shop-info`. The caller has to hold
    // the query back until there is an id, since a missing one would be spelled "undefined" in the
    // path.
    queryFn: () =>
      orNull(http.get<SignShopInfo>(checkoutPaths.getShopInfo.replace('{taskId}', String(taskId)))),
  });
