/** How long to wait after a number of failures in a row: 1 s, then twice as long each time, up to a minute. */
export const pauseMs = (failures: number) => Math.min(1000 * 2 ** (failures - 1), 60_000);
