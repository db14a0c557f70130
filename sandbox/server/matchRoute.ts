import type { Route } from './route';

/** The first route for an address, with the values of its `{…}` segments. */
export function matchRoute(routes: Route[], method: string, host: string, path: string) {
  for (const route of routes) {
    if (route.method !== method || route.host !== host) continue;
    const params = matchPath(route.path, path);
    if (params) return { route, params };
  }
  return null;
}

function matchPath(pattern: string, path: string) {
  const wanted = pattern.split('/');
  const given = path.split('/');
  const takesRest = pattern.endsWith('*}');
  if (takesRest ? given.length < wanted.length : given.length !== wanted.length) return null;

  const params: Record<string, string> = {};
  for (const [index, segment] of wanted.entries()) {
    const value = takesRest && index === wanted.length - 1 ? given.slice(index).join('/') : given[index]!;
    const name = /^\{(.+?)\*?\}$/.exec(segment)?.[1];
    if (name) params[name] = decodeOnce(value);
    else if (segment !== value) return null;
  }
  return params;
}

/** A text with a stray "%" stays as it came. */
export function decodeOnce(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
