import { serve, uuid } from '@/testing/services';

import { analyticsResolvers } from './analyticsResolvers';

it('knows a category by the name that its hub gives it', async () => {
  const food = { id: uuid('d', 1), isEnabled: true, name: 'food', displayName: 'Food', order: 1 };
  serve({ 'GET market/GB/categories/v2/food': food });
  expect(await analyticsResolvers.categoryResolver('cat-food')).toMatchObject({ categoryId: food.id });
});
