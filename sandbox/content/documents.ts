import type { Call, Route } from '../server/route';
import { documentsIn, hasContent, inRegion, walletCampaignIn } from '../world';
import { notFound } from './found';

const PAGE_SIZE = 10;
const REGION = 'region.code';

interface Condition {
  path: string;
  operator: string;
  value: string;
}

/** "where[identifier.slug][equals]=x" */
const conditionsOf = (query: URLSearchParams): Condition[] =>
  [...query].flatMap(([name, value]) => {
    const [, path, operator] = /^where\[(.+)\]\[(\w+)\]$/.exec(name) ?? [];
    return path && operator ? [{ path, operator, value }] : [];
  });

function valueAt(document: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, field) => (value as Record<string, unknown> | undefined)?.[field], document);
}

const fulfils = (document: object, { path, operator, value }: Condition) => {
  const actual = String(valueAt(document, path));
  return operator === 'contains' ? actual.includes(value) : operator === 'equals' && actual === value;
};

/** Which region's documents are wanted stands among the conditions. */
function documentsFor({ params, query }: Call): object[] {
  const conditions = conditionsOf(query);
  const region = conditions.find(({ path }) => path === REGION)?.value ?? 'GB';
  if (!hasContent(region)) return [];
  const others = conditions.filter(({ path }) => path !== REGION);
  return inRegion(documentsIn(params.collection ?? '', region), region).filter((document) =>
    others.every((condition) => fulfils(document, condition)),
  );
}

/** A number sent as nonsense counts as not sent. */
const limitOf = (query: URLSearchParams) => Number(query.get('limit')) || PAGE_SIZE;

const open = { method: 'GET', host: 'cms', token: 'never' } as const;

export const documentRoutes: Route[] = [
  // Nobody is sent to a campaign at launch, unless a test puts one here.
  { ...open, path: '/api/globals/campaignSettings/{region}/landing', answer: () => ({ json: {} }) },
  {
    ...open,
    path: '/api/globals/apple-pay-campaign-settings/{region}',
    answer: ({ params: { region } }) => {
      const campaign = hasContent(region) ? walletCampaignIn(region) : undefined;
      return campaign ? { json: campaign } : { status: 404, json: {} };
    },
  },
  {
    ...open,
    path: '/api/{collection}',
    answer: (call) => ({ json: { docs: documentsFor(call).slice(0, limitOf(call.query)) } }),
  },
  {
    ...open,
    path: '/api/{collection}/{id}',
    answer: (call) => {
      const document = documentsFor(call).find((it) => 'id' in it && it.id === call.params.id);
      return document ? { json: document } : notFound;
    },
  },
];
