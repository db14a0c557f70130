import { offersAt } from './feeds';
import { benefitId } from './identifiers';

const TOP_TEN = ['1602', '9902', '0102', '3002', '2902', '1702', '2602', '0202', '1104', '2202', '0302', '2402'];

const chosen = new Map([
  ['top-ten', TOP_TEN.map(benefitId)],
  // From the other end than the lists, or the same offers would stand in every section.
  ['for-you', [...offersAt('01').reverse(), ...offersAt('03').reverse()].map((benefit) => benefit.id)],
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
