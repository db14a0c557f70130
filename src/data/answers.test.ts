import { z } from 'zod';

import { Logger } from '@/logging';

import { listOfGood } from './answers';

const brands = listOfGood(z.object({ id: z.string(), logo: z.string() }).describe('brand'));
const misfit = (id: string) => ({ id, logo: 7 });

afterEach(() => jest.restoreAllMocks());

it('tells crash reporting once which field of what doesn’t fit', () => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  const error = jest.spyOn(Logger, 'error').mockReturnValue();
  expect(brands.parse([misfit('1'), { id: '2', logo: 'x' }, misfit('3')])).toEqual([{ id: '2', logo: 'x' }]);
  expect(error.mock.calls).toEqual([['data', expect.stringMatching(/brand.*logo: .*expected string/)]]);
});

it('tells a developer each record that was left out', () => {
  const warn = jest.spyOn(Logger, 'warn').mockReturnValue();
  brands.parse([misfit('1'), misfit('3')]);
  expect(warn.mock.calls.map(([, , record]) => record)).toEqual([misfit('1'), misfit('3')]);
});
