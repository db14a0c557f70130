import { offersAt } from './feeds';
import { benefitId } from './identifiers';

const TOP_TEN = ['1601', '9902', '0101', '3001', '2901', '1701', '2601', '0201', '1101', '2201', '0301', '2401'];

const chosen = new Map([
  ['top-ten', TOP_TEN.map(benefitId)],
  ['for-you', [...offersAt('01'), ...offersAt('03')].map((benefit) => benefit.id)],
]);

/** Chosen for a member or for everyone, the best first. */
export function findRecommendations(id: string) {
  return chosen.get(id)?.map((benefit, index) => ({
    Id: benefit,
    // The engine names the fourth and the fifth of the top ten alike, as it does when one offer was entered twice.
    item_id: `i${id === 'top-ten' && index === 4 ? 4 : index + 1}`,
    engine_name: '',
    product_id: '',
    recommendation_id: id,
    recommendation_source: '',
    recommendation_variant_id: '',
  }));
}
