/** Until all has run that needs no more than promises: no clock, no answer from outside. */
export const promisesRun = () => new Promise<void>((resolve) => void setImmediate(resolve));
