import type { Href } from 'expo-router';

import type { ParamName } from './pages';

/** The same route with further parameters; a new value replaces one of the same name. */
export function appendParams(href: Href, params: Partial<Record<ParamName, string>>): Href {
  if (typeof href !== 'string') return { ...href, params: { ...href.params, ...params } } as Href;
  const [path = '', query = ''] = href.split('?');
  const all = new URLSearchParams(query);
  for (const [name, value] of Object.entries(params)) all.set(name, value);
  return `${path}?${all}`;
}
