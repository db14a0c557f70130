import { zipperSplitSort } from './zipperSplitSort';

it('deals quick links down before across', () => {
  expect(zipperSplitSort([...'ABCDE'])).toEqual([[...'ACE'], [...'BD']]);
  expect(() => zipperSplitSort([], 0)).toThrow('Rows must be at least 1');
});
