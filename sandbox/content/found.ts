import type { Answer, Call } from '../server/route';
import { hasContent, inRegion } from '../world';

export const notFound: Answer = { status: 404, json: { message: 'There is nothing under this address.' } };

/** A single record as the region of the path has it, or the refusal that stands for "none". */
export function found({ params }: Call, record: object | undefined): Answer {
  const { region } = params;
  return record && hasContent(region) ? { json: inRegion(record, region) } : notFound;
}

/** Regions without content have empty lists. */
export function listed({ params }: Call, records: object[]): Answer {
  const { region } = params;
  return { json: hasContent(region) ? inRegion(records, region) : [] };
}
