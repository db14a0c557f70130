import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { useAuthStore } from '@/member';
import { apiClient, queryClient } from '@/network';

import { contentRequest, foundOrNot, readRecord } from '../answers';
import { LISTED } from '../freshness';
import { regionNow, useRegion } from '../region';

/** What the service answers for a collection. Who reads its documents checks them. */
export interface PayloadListResponse<Document = unknown> {
  docs: Document[];
}

const PayloadListSchema = z.looseObject({ docs: z.array(z.unknown()) }).describe('list of documents');

type Where = Record<string, Record<string, unknown>>;

interface PayloadQuery {
  where?: Where;
  limit?: number;
  [further: string]: unknown;
}

export interface DocumentsRequest {
  collectionSlug: string;
  /** One document in place of the collection. */
  id?: string;
  params?: PayloadQuery;
  regionCode?: string;
  locale?: string;
}

const POLICY = { ...LISTED, staleTime: 10 * 60_000, networkMode: 'offlineFirst' } as const;

async function fetchDocuments<Answer>(collectionSlug: string, id: string | undefined, params: PayloadQuery) {
  const path = { collectionSlug, id };
  const template = id ? '/api/{collectionSlug}/{id}' : '/api/{collectionSlug}';
  const { data } = await apiClient.payload.get(template, { params: { ...params, path }, ...contentRequest });
  return readRecord(data, id ? z.looseObject({}) : PayloadListSchema) as Answer;
}

/** The same request gives the same key, whoever makes it, so that what start-up has fetched serves the screens. */
function documentsOptions<Answer>(request: DocumentsRequest & { regionCode: string; locale: string }) {
  const { collectionSlug, id, params, regionCode, locale } = request;
  const where = { ...params?.where, 'region.code': { contains: regionCode.toUpperCase() } };
  const completeParams = { ...params, locale, where };
  return queryOptions({
    queryKey: ['get-payload-cms', collectionSlug, id, completeParams],
    queryFn: () => fetchDocuments<Answer>(collectionSlug, id, completeParams),
    ...POLICY,
  });
}

const optionsNow = <Answer>(request: DocumentsRequest) =>
  documentsOptions<Answer>({
    ...request,
    regionCode: regionNow(request.regionCode),
    locale: request.locale ?? useAuthStore.getState().userLocale,
  });

/** Documents for the member's region in their language. Fails when they can't be had. */
export const getPayloadCMS = <Answer = PayloadListResponse>(request: DocumentsRequest) =>
  queryClient.fetchQuery(optionsNow<Answer>(request));

export const prefetchGetPayloadCMS = (request: DocumentsRequest) => queryClient.prefetchQuery(optionsNow(request));

interface Reading<Answer, Selected> {
  select?: (answer: Answer) => Selected;
  enabled?: boolean;
}

export function useGetPayloadCMS<Answer = PayloadListResponse, Selected = Answer>({
  select,
  enabled,
  ...request
}: DocumentsRequest & Reading<Answer, Selected>) {
  const regionCode = useRegion(request.regionCode);
  const userLocale = useAuthStore((state) => state.userLocale);
  const locale = request.locale ?? userLocale;
  return useQuery({ ...documentsOptions<Answer>({ ...request, regionCode, locale }), select, enabled });
}

interface CustomEndpointRequest {
  /** A path with placeholders, such as "/api/globals/campaignSettings/{regionCode}/landing". */
  endpoint: string;
  params?: { path?: Record<string, string> } & Record<string, unknown>;
}

async function fetchCustomEndpoint<Answer>({ endpoint, params }: CustomEndpointRequest) {
  const { data } = await apiClient.payload.getCustomEndpoint(endpoint, { params, ...foundOrNot });
  return z.looseObject({}).catch({}).parse(data) as Answer;
}

/** The settings of a region. Where there are none, the answer has none of the fields. */
export function useGetPayloadCMSCustomEndpoint<Answer, Selected = Answer>({
  endpoint,
  params,
  select,
  enabled,
}: CustomEndpointRequest & Reading<Answer, Selected>) {
  return useQuery({
    queryKey: ['get-payload-cms-custom', { endpoint, params }],
    queryFn: () => fetchCustomEndpoint<Answer>({ endpoint, params }),
    ...POLICY,
    select,
    enabled,
  });
}
