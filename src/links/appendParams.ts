import type { Href } from 'expo-router';

import { isHref, isHrefObject } from './isHref';
import type { ParamName } from './pages';

/** The same route with further parameters; a new value replaces one of the same name. */
export function appendParams(href: Href, params: Partial<Record<ParamName, string>>): Href {
  if (isHrefObject(href)) {
    const extended: unknown = { ...href, params: { ...href.params, ...params } };
    return isHref(extended) ? extended : href;
  }
  const [path = '', query = ''] = href.split('?');
  const all = new URLSearchParams(query);
  for (const [name, value] of Object.entries(params)) all.set(name, value);
  return `${path}?${all}`;
}
