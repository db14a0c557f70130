/**
 * The router decodes what screens read once more than it encodes. A value that may hold "%" itself, such as a whole
 * address or a return link, goes into the parameters of a route through here, and screens then read it unchanged.
 */
export const toRouteParam = (value: string) => encodeURIComponent(value);

/** Gets the value back from parameters that haven't been through the router. */
export function fromRouteParam(param: string) {
  try {
    return decodeURIComponent(param);
  } catch {
    return param;
  }
}
