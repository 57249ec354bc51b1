/** The played phone stands upright and cannot be turned. */
export const orientation = { lockPortrait: async () => {} };
