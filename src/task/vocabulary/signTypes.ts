import type { CodeOf } from './taskConfigEnums';

/** What the system asks of everybody: the configuration `MUST_CHECK_IN`. */
export enum ESign {
  不需要签到 = 0,
  需要签到 = 1,
  需要签到签离 = 2,
}

/** That rule as the configuration's store holds it; not a number while nobody knows it. */
export const systemSignOf = ({ config }: { config?: { MUST_CHECK_IN?: string } }): ESign =>
  Number.parseInt(config?.MUST_CHECK_IN ?? '', 10);

/** What one task asks for: its `signType`. */
export const SignTypeText = {
  跟随系统: 'SYSTEM',
  无需签到签离: 'SIGN_NEITHER',
  签到签离: 'SIGN_IN_OUT',
  签到: 'SIGN_IN',
} as const;
export type SignType = CodeOf<typeof SignTypeText>;
