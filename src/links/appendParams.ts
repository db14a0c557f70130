import type { Href } from 'expo-router';

/** The same route with further parameters; a new value replaces one of the same name. */
export function appendParams(href: Href, params: Record<string, string>): Href {
  if (typeof href !== 'string') return { ...href, params: { ...href.params, ...params } };
  const [path = '', query = ''] = href.split('?');
  const all = new URLSearchParams(query);
  for (const [name, value] of Object.entries(params)) all.set(name, value);
  return `${path}?${all}`;
}
