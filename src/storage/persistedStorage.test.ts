import { createKeyValueStore } from '@/platform/key-value';

import { registerStorageFailure, textStorage } from './persistedStorage';

it('lives with a device that can’t write, and tells of it once', () => {
  const device = createKeyValueStore('full');
  const storage = textStorage(device);
  const tell = jest.fn();
  registerStorageFailure(tell);
  storage.setItem('brands', 'Larkfield');

  const full = new Error('No space left');
  const write = jest.spyOn(device, 'set').mockImplementation(() => {
    throw full;
  });
  storage.setItem('brands', 'Larkfield, Tessel');
  storage.setItem('brands', 'Tessel');
  expect(storage.getItem('brands')).toBe('Tessel');
  expect(tell.mock.calls).toEqual([[full]]);
  storage.removeItem('brands');
  expect([storage, textStorage(device)].map(({ getItem }) => getItem('brands'))).toEqual([null, null]);

  write.mockRestore();
  storage.setItem('brands', 'Moorgate');
  expect(textStorage(device).getItem('brands')).toBe('Moorgate');
});
