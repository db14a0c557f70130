import { isAxiosError } from 'axios';
import type { z } from 'zod';

import { PERKS_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { Sentry } from '@/logging';
import { useAuthStore } from '@/member';
import { apiClient, memberHeader } from '@/network';

/** Who asks for access, and for which region and language. */
export interface Requester {
  /** Identifies the member; null when signed out. */
  subject: string | null;
  regionCode: string;
  locale: string;
}

export function useRequester(): Requester {
  const subject = useAuth0Store((state) => state.sub);
  const regionCode = useAuthStore((state) => state.userRegion);
  const locale = useAuthStore((state) => state.userLocale);
  return { subject, regionCode, locale };
}

type AccessFailure = { error: { code: string; message?: string }; failure?: 'refused' | 'out-of-reach' };

/** For what can't even be asked for. */
export const notAskedFor = (code: string): AccessFailure => ({ error: { code, message: '' }, failure: 'refused' });

function toFailure(reason: unknown): AccessFailure {
  if (!isAxiosError(reason)) return { error: { code: 'UNKNOWN', message: String(reason) } };
  const { response, code = 'UNKNOWN' } = reason;
  const error = { code: response ? String(response.status) : code, message: response?.data?.message };
  return { error, failure: response && response.status < 500 ? 'refused' : 'out-of-reach' };
}

interface AccessRequest<Answer> {
  path: string;
  body: object;
  schema: z.ZodType<Answer>;
  requester: Requester;
  /** Name and tags of the report about a failure. */
  failure: { name: string; tags: Record<string, string | boolean> };
}

/** Asks for a code or a link. Never fails: what goes wrong is reported and becomes an answer with `error`. */
export async function requestAccess<Answer>(request: AccessRequest<Answer>): Promise<Answer | AccessFailure> {
  const { path, body, schema, requester, failure } = request;
  const isAuthenticated = requester.subject ?? 'required';
  try {
    const { data } = await apiClient.post<unknown>(PERKS_API_BASE_URL + path, body, {
      headers: {
        Accept: '*/*',
        'Accept-Language': requester.locale,
        ...memberHeader(requester.subject),
        'QX-Region': requester.regionCode,
        Platform: 2,
      },
    });
    return schema.parse(data);
  } catch (reason) {
    const error = new Error(reason instanceof Error ? reason.message : String(reason));
    error.name = failure.name;
    const networkStatus = isAxiosError(reason) ? reason.response?.status.toString() : undefined;
    const tags = { ...failure.tags, isAuthenticated, regionCode: requester.regionCode, networkStatus };
    Sentry.captureException(error, { tags });
    return toFailure(reason);
  }
}
