/*
 * Hands the app's failures and notes to Sentry: `capture` sends an error, `note` a plain message
 * with its extra facts and tags.
 */
import * as Sentry from '@sentry/react-native';
import type { CrashReporting } from './types';

export const crashReporting: CrashReporting = {
  start: ({ address, environment, release }) =>
    Sentry.init({ dsn: address, environment, release, enableAppHangTracking: false, attachScreenshot: true }),
  capture: (error) => {
    Sentry.captureException(error);
  },
  note: (message, facts) => {
    Sentry.captureMessage(message, facts);
  },
  setUser: (user) => Sentry.setUser(user),
};
