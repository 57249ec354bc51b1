/** The query cache takes an absent answer for a failure, so a reply without a payload becomes null. */
export const orNull = async <Data>(answer: Promise<Data | undefined>) => (await answer) ?? null;
