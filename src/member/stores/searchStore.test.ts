import { restart } from '@/testing/restart';

import { updateMemberRegion } from '../authStore';
import { useSearchStore } from './searchStore';

const { addSearchTerm } = useSearchStore.getState();
const titles = () => useSearchStore.getState().searchTerms.map(({ title }) => title);

const start = (...before: string[]) =>
  useSearchStore.setState({ searchTerms: before.map((title) => ({ id: title, title })) });

it.each([
  ['newest first', ['Shoes'], 'Pizza', ['Pizza', 'Shoes']],
  ['a known title moves up, whatever its case', ['Pizza', 'Shoes'], 'shoes', ['shoes', 'Pizza']],
  ['a sixth title drops the oldest', ['E', 'D', 'C', 'B', 'A'], 'F', ['F', 'E', 'D', 'C', 'B']],
])('%s, also after a restart', async (_, before, title, after) => {
  start(...before);
  addSearchTerm({ id: 'new', title });
  await restart(useSearchStore);
  expect(titles()).toEqual(after);
});

it('another region has other brands: what was found in the last one is forgotten', () => {
  start('Shoes');
  updateMemberRegion('DE');
  expect(titles()).toEqual([]);
});
