/** What a caught value says: an error's message, else the value itself as text. */
export const errorText = (error: unknown) => (error instanceof Error ? error.message : String(error));
