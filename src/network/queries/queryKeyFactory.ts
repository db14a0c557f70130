/** Keys that several folders need. All others are built beside their request. */
export const queryKeyFactory = {
  cookies: {
    all: ['get-cookies'] as const,
    tid: () => ['get-cookies', 'qx.tid'] as const,
  },
};
