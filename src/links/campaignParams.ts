/** Campaign parameters by name, in the letter case in which they came. */
export type CampaignParams = Record<string, string>;

const isCampaignKey = (key: string) => /utm_/i.test(key) && key.toLowerCase() !== 'utm_';

/** Those of an attribution or push payload. */
export const extractCampaignParams = (payload: object | null | undefined): CampaignParams =>
  Object.fromEntries(
    Object.entries(payload ?? {}).filter(([key, value]) => isCampaignKey(key) && typeof value === 'string'),
  );

/** Those of a link, with their values as written there. Throws when it isn't an absolute address. */
export function extractCampaignParamsFromUrl(address: string): CampaignParams {
  const pairs = new URL(address).search
    .slice(1)
    .split('&')
    .map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter(([key = '', ...values]) => values.length === 1 && isCampaignKey(key)));
}
