import type { Answer, Call, Route } from '../server/route';
import { cultureOf, findBenefit, findPartner, findPerk, findPost, partners } from '../world';
import categories from '../world/categories.json';
import lists from '../world/lists.json';
import { found, listed, notFound } from './found';

const get = (path: string, answer: (call: Call) => Answer): Route => ({
  method: 'GET',
  host: 'market',
  path,
  token: 'never',
  answer,
});

const findCategory = (idOrName: string | undefined) =>
  categories.find(({ id, name }) => id === idOrName || name === idOrName);

function subcategories(call: Call): Answer {
  const parent = findCategory(call.params.category);
  return parent
    ? listed(
        call,
        categories.filter(({ parentCategoryId }) => parentCategoryId === parent.id),
      )
    : notFound;
}

function listItem(call: Call): Answer {
  const benefit = findBenefit(call.params.benefit)?.benefit;
  return found(call, benefit && { type: benefit.type, data: benefit });
}

export const marketRoutes: Route[] = [
  get('/regions/{code}', ({ params: { code = '' } }) => {
    const culture = cultureOf(code);
    return culture ? { json: { code, defaultCultureCode: culture } } : notFound;
  }),
  get('/{region}/benefits/{benefit}', (call) => found(call, findBenefit(call.params.benefit)?.benefit)),
  get('/{region}/benefits/{benefit}/access-details', (call) => found(call, findBenefit(call.params.benefit)?.details)),
  get('/{region}/benefits/{name}/{channel}', (call) =>
    found(call, findPerk(call.params.name, call.params.channel)?.benefit),
  ),
  get('/{region}/partners', (call) => listed(call, partners)),
  get('/{region}/partners/{partner}', (call) => found(call, findPartner(call.params.partner))),
  get('/{region}/categories/v2', (call) => listed(call, categories)),
  get('/{region}/categories/v2/{category}', (call) => found(call, findCategory(call.params.category))),
  get('/{region}/categories/v2/{category}/subcategories', subcategories),
  get('/{region}/lists/{list}', (call) => found(call, lists.find(({ list }) => list.id === call.params.list)?.list)),
  get('/{region}/list-items/{benefit}', listItem),
  get('/{region}/posts/{post}', (call) => found(call, findPost(call.params.post))),
];
