import { regionNow } from '../region';
import { getCategory } from './categories';
import { getPartner } from './partners';

/** A brand with the names of its categories. Without the brand, only an empty list of names. */
export async function getEnrichedPartner(request: { regionCode?: string; partnerId: string }) {
  const regionCode = regionNow(request.regionCode);
  const partner = await getPartner({ ...request, regionCode });
  const categories = await Promise.all(
    (partner?.categoryIds ?? []).map((identifier) => getCategory({ regionCode, identifier })),
  );
  return { ...partner, categoryNames: categories.map((category) => category?.name) };
}
