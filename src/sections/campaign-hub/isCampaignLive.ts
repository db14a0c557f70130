/** A date that is missing or can't be read sets no limit. */
export function isCampaignLive(startDate?: string | null, endDate?: string | null) {
  const now = Date.now();
  const isBefore = Boolean(startDate) && now < Date.parse(startDate ?? '');
  const isAfter = Boolean(endDate) && now > Date.parse(endDate ?? '');
  return !isBefore && !isAfter;
}
