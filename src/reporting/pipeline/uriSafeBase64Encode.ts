const bytesOf = (group: string) => (group.match(/..?/g) ?? []).map((pair) => Number.parseInt(pair, 16) || 0);

/**
 * Member and visitor identifiers as all outside services get them: the bytes of the GUID, its first three groups
 * in reverse order, in a Base64 that needs no escaping in an address.
 */
export function uriSafeBase64Encode(guid: string | null | undefined): string {
  const bytes = (guid ?? '')
    .split('-')
    .flatMap((group, index) => (index < 3 ? bytesOf(group).reverse() : bytesOf(group)));
  return btoa(String.fromCharCode(...bytes))
    .replaceAll('/', '_')
    .replaceAll('+', '-');
}
