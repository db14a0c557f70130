import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { clipboard } from '@/platform/clipboard';

import { useCodeCopy } from './useCodeCopy';

const copy = jest.spyOn(clipboard, 'copy').mockResolvedValue();
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');

async function copyCode() {
  announce.mockClear();
  const { result, rerender } = renderHook(({ code }: { code: string }) => useCodeCopy(code, '2099-01-01T00:00:00Z'), {
    initialProps: { code: '7KDM' },
  });
  await act(async () => result.current.handleCodeCopyPress());
  return { result, rerender };
}

it('says that a code was copied, until another one comes', async () => {
  const { result, rerender } = await copyCode();
  expect(copy).toHaveBeenLastCalledWith('7KDM');
  expect(result.current).toMatchObject({ showCopyConfirmation: true, copyConfirmationText: 'Copied' });
  expect(announce).toHaveBeenLastCalledWith('Copied');
  rerender({ code: 'NEXT' });
  expect(result.current.showCopyConfirmation).toBe(false);
});

it('shows the code itself again after a moment', async () => {
  jest.useFakeTimers();
  const { result } = await copyCode();
  expect(result.current.showCopyConfirmation).toBe(true);
  act(() => jest.advanceTimersByTime(5000));
  expect(result.current.showCopyConfirmation).toBe(false);
  jest.useRealTimers();
});

it('says something else when the clipboard refused it', async () => {
  copy.mockRejectedValueOnce(new Error('refused'));
  const { result } = await copyCode();
  expect(result.current.showCopyConfirmation).toBe(false);
  expect(announce).toHaveBeenLastCalledWith('Try again now or later');
});
