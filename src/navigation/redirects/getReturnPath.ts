import { hrefToPath, toRouteParam } from '@/links';

/** The path that leads back to a screen, with all that the screen reads. `path` may name parameters in brackets. */
export function getReturnPath(path: string, params: Record<string, string | string[] | undefined> = {}) {
  const values = Object.entries(params).flatMap(([name, value]) =>
    value == null ? [] : [[name, toRouteParam(String(value))] as const],
  );
  return hrefToPath({ pathname: path, params: Object.fromEntries(values) });
}
