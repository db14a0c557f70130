const partsOf = (version: string) => version.split('.').map((part) => Number(part) || 0);

/** True when the app's version is the minimum or later. */
export function isVersionGreaterThanMinimum(appVersion: string, minimumVersion: string) {
  const app = partsOf(appVersion);
  const minimum = partsOf(minimumVersion);
  for (let place = 0; place < Math.max(app.length, minimum.length); place++) {
    const difference = (app[place] ?? 0) - (minimum[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return true;
}
