/** The played phone needs no map SDK. */
export const map = { start: async (_key: string) => {} };
