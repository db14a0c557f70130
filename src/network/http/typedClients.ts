import type { AxiosInstance, AxiosRequestConfig } from 'axios';

import { BLOOMREACH_API_BASE_URL, MARKETPLACE_CONTENT_API_BASE_URL, PAYLOAD_API_BASE_URL } from '@/config';

import { pathSegment } from './pathSegment';

type PathValues = Record<string, string | number | null | undefined>;

type RequestOptions = Omit<AxiosRequestConfig, 'params' | 'url' | 'method' | 'baseURL' | 'data'>;

export interface TypedRequestOptions extends RequestOptions {
  /** `path` fills the placeholders of the address; everything else goes out as the query. */
  params?: { path?: PathValues } & Record<string, unknown>;
}

const fill = (template: string, values: PathValues) =>
  Object.entries(values).reduce((path, [name, value]) => path.replace(`{${name}}`, pathSegment(value)), template);

/** A client for one service, whose paths have placeholders: "/{regionCode}/benefits/{benefitId}". */
export function createOpenApiClient(http: AxiosInstance, baseUrl: string) {
  const request =
    (method: string) =>
    <Data = unknown>(template: string, { params = {}, ...options }: TypedRequestOptions = {}) => {
      const { path = {}, ...query } = params;
      return http.request<Data>({ ...options, params: query, method, url: baseUrl + fill(template, path) });
    };
  return {
    get: request('GET'),
    post: request('POST'),
    put: request('PUT'),
    delete: request('DELETE'),
    patch: request('PATCH'),
  };
}

export const createMarketplaceApi = (http: AxiosInstance) =>
  createOpenApiClient(http, MARKETPLACE_CONTENT_API_BASE_URL);

export const createBloomreachApi = (http: AxiosInstance) => createOpenApiClient(http, BLOOMREACH_API_BASE_URL);

const withoutEmpty = (values: PathValues) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== '' && value != null));

/** The content-management service. A placeholder without a value stays in the address. */
export function createPayloadClient(http: AxiosInstance, baseUrl = PAYLOAD_API_BASE_URL) {
  const client = createOpenApiClient(http, baseUrl);
  const get = <Data = unknown>(template: string, { params = {}, ...options }: TypedRequestOptions = {}) =>
    client.get<Data>(template, { ...options, params: { ...params, path: withoutEmpty(params.path ?? {}) } });
  return { get, getGlobal: get, getCustomEndpoint: get };
}
