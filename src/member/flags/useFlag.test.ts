import { act, renderHook } from '@testing-library/react-native';

import { steer } from '@/platform/stand-in';
import { track } from '@/reporting';
import { nextStart } from '@/testing/restart';

import { useFlag, useFlagOverrides } from './useFlag';

jest.mock('@/reporting', () => ({ ...jest.requireActual('@/reporting'), track: jest.fn() }));

const serve = (flags: Record<string, boolean | string>) => act(() => steer({ flags }));
const reported = () => jest.mocked(track).mock.calls.map(([, properties]) => properties);

beforeEach(() => jest.mocked(track).mockClear());

it('follows the flag service while a screen is open, unless staff have set a value here', () => {
  serve({ games: true, door: 'version-a', odd: true });
  const flag = renderHook(() => useFlag('games', false)).result;
  const overrides = renderHook(() => useFlagOverrides()).result;
  expect(flag.current).toBe(true);
  act(() => overrides.current.setOverride('games', false));
  expect(flag.current).toBe(false);
  act(() => overrides.current.clearOverride('games'));
  expect(flag.current).toBe(true);
  serve({ games: false });
  expect(flag.current).toBe(false);

  expect(renderHook(() => useFlag('door', 'off')).result.current).toBe('version-a');
  expect(renderHook(() => useFlag('odd', 'off')).result.current).toBe('off');
  expect(renderHook(() => useFlag('unknown', 'off')).result.current).toBe('off');
});

it('reports each variant once, as soon as the service serves it, however many screens read it', () => {
  const useBrands = () => useFlag('brands', false, { track: true });
  renderHook(useBrands);
  renderHook(useBrands);
  expect(reported()).toEqual([]);
  serve({ brands: true });
  const overrides = renderHook(() => useFlagOverrides()).result;
  act(() => overrides.current.setOverride('brands', false));
  expect(reported()).toEqual([{ flagName: 'brands', flagVariant: 'brands' }]);
  serve({ brands: false });
  expect(reported().slice(1)).toEqual([{ flagName: 'brands', flagVariant: 'control' }]);
});

it('a start goes by what the service said last, until it says something new', () => {
  serve({ games: true });
  const phone = nextStart(() => ({
    ...jest.requireActual<typeof import('./servedFlags')>('./servedFlags'),
    ...jest.requireActual<typeof import('@/platform/stand-in')>('@/platform/stand-in'),
  }));
  expect(phone.servedFlag('games')).toBe(true);
  phone.steer({ flags: { door: 'version-b' } });
  expect([phone.servedFlag('games'), phone.servedFlag('door')]).toEqual([undefined, 'version-b']);
});
