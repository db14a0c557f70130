/** Regions with content, and the culture that each is served in. */
const CULTURES = new Map(
  Object.entries({
    AT: 'de-AT',
    AU: 'en-AU',
    CA: 'en-CA',
    DE: 'de-DE',
    DK: 'da-DK',
    ES: 'es-ES',
    FR: 'fr-FR',
    GB: 'en-GB',
    IE: 'en-IE',
    IN: 'en-IN',
    IT: 'it-IT',
    NL: 'nl-NL',
    NZ: 'en-NZ',
    US: 'en-US',
  }),
);

/** Known to the services, though there is nothing to show in them. */
const EMPTY = new Map(Object.entries({ BR: 'pt-BR', NO: 'nb-NO' }));

export const hasContent = (region: string | undefined): region is string =>
  region !== undefined && CULTURES.has(region);

export const cultureOf = (region: string): string | undefined => CULTURES.get(region) ?? EMPTY.get(region);

/** Sample data leave the region open, by the marks "{region}" and "{culture}". */
export function inRegion<T>(value: T, region: string): T {
  const text = JSON.stringify(value)
    .replaceAll('{region}', region)
    .replaceAll('{culture}', cultureOf(region) ?? '');
  return JSON.parse(text) as T;
}
