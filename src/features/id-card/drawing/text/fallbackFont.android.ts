/** The phone's own fonts have every script. */
export const fallbackFont: number | undefined = undefined;
