import { type AxiosAdapter, AxiosError, type InternalAxiosRequestConfig } from 'axios';

/** No service has such an address: a request for one is answered here, as a service would. */
const NOWHERE = '%00';

/**
 * Text from outside, such as an identifier in a link, as one segment of a request's path. It can't lead to another path
 * of the service; without a usable text the request gets "not found".
 */
export function pathSegment(value: string | number | null | undefined) {
  const text = String(value ?? '');
  return ['', '.', '..'].includes(text) ? NOWHERE : encodeURIComponent(text);
}

const answerNotFound: AxiosAdapter = async (config) => {
  const response = { data: null, status: 404, statusText: 'Not Found', headers: {}, config };
  if (config.validateStatus?.(404)) return response;
  throw new AxiosError('Request failed with status code 404', AxiosError.ERR_BAD_REQUEST, config, null, response);
};

export function stayHereForNowhere(request: InternalAxiosRequestConfig) {
  if (request.url?.split('?')[0]?.includes(NOWHERE)) request.adapter = answerNotFound;
  return request;
}
