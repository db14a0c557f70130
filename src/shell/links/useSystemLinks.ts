/** A phone hands each link to the router too, which asks `redirectSystemPath`. A browser doesn't: see the other file. */
export const useSystemLinks = () => {};
