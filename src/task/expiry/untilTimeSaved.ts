import { ServerError } from '@/http/errors';
import { untilDone } from '@/shell/untilDone';

/**
 * Tries to save an expiry time for as long as the user wants. Refused because a colleague has submitted the worksheet, of
 * which `isSubmitted` asks the service, it would be refused again: the user is asked nothing then.
 */
export const untilTimeSaved = <Result>(save: () => Promise<Result>, isSubmitted: () => Promise<boolean>) =>
  untilDone(
    save,
    '效期没有保存，是否重试？',
    async (error) => !(error instanceof ServerError && (await isSubmitted().catch(() => false))),
  );
