import { knownConfig } from '@/shell/loaders/knownConfig';
import { ESign, systemSignOf } from '../vocabulary/signTypes';

/** Decides by the system's rule for signing in, and waits for that only where it makes a difference. */
export const bySystemSign = async <Choice extends string | boolean>(
  decide: (systemSign: ESign) => Choice,
) => {
  const free = decide(ESign.不需要签到);
  return decide(ESign.需要签到) === free ? free : decide(systemSignOf(await knownConfig()));
};
