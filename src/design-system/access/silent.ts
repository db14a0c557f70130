/** For what screen readers pass over: decoration, and texts that a button has as its name already. */
export const silent = { 'aria-hidden': true } as const;
