import { type ParamName, fromRouteParam } from '@/links';

/** A parameter of the link that opened a screen, as its layout gets it. */
export function getStringParam(params: object | undefined, name: ParamName) {
  const value = (params as Record<string, unknown> | undefined)?.[name];
  return typeof value === 'string' ? fromRouteParam(value) : undefined;
}

/** What the link says of the screen's header. */
export const extractOptionsFromRouteParams = (params: object | undefined, colourName: ParamName = 'color') => ({
  color: getStringParam(params, colourName),
  title: getStringParam(params, 'title'),
});

/** Opens another screen for another value of the parameters, and the same one again for the same. */
export const toldApartBy =
  (...names: ParamName[]) =>
  (_: string, params: object | undefined) =>
    names.map((name) => getStringParam(params, name) ?? '').join('-');
