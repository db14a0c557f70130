import { act, renderHook } from '@testing-library/react-native';

import { clipboard } from '@/platform/clipboard';

import { useCodeCopy } from './useCodeCopy';

const copy = jest.spyOn(clipboard, 'copy').mockResolvedValue();

async function copyCode() {
  const { result, rerender } = renderHook(({ code }: { code: string }) => useCodeCopy(code, '2099-01-01T00:00:00Z'), {
    initialProps: { code: '7KDM' },
  });
  await act(async () => result.current.handleCodeCopyPress());
  return { result, rerender };
}

it('says that a code was copied, until another one comes', async () => {
  const { result, rerender } = await copyCode();
  expect(copy).toHaveBeenLastCalledWith('7KDM');
  expect(result.current.showCopyConfirmation).toBe(true);
  rerender({ code: 'NEXT' });
  expect(result.current.showCopyConfirmation).toBe(false);
});

it('doesn’t say so when the clipboard refused it', async () => {
  copy.mockRejectedValueOnce(new Error('refused'));
  const { result } = await copyCode();
  expect(result.current.showCopyConfirmation).toBe(false);
});
