/** The failure of a picker that the user left without a choice. */
export const cancelError = (code: string) => Object.assign(new Error('cancel'), { code });
