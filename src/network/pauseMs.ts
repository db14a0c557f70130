/** How long to wait after a number of failures in a row: twice as long each time, up to a minute. */
export const pauseMs = (failures: number, firstMs = 1000) => Math.min(firstMs * 2 ** (failures - 1), 60_000);
