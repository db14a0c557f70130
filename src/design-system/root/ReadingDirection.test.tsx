import { act, render } from '@testing-library/react-native';
import { I18nManager } from 'react-native';

import { updates } from '@/platform/updates';

import { ReadingDirection } from './ReadingDirection';

const reload = jest.spyOn(updates, 'reload').mockResolvedValue();
const phone = I18nManager as { isRTL: boolean };

async function start(direction: 'ltr' | 'rtl') {
  render(<ReadingDirection direction={direction}>{null}</ReadingDirection>);
  await act(async () => {});
}

it('starts a phone anew once when its direction changes, and lives with one that stays', async () => {
  await start('ltr');
  expect(reload).not.toHaveBeenCalled();
  await start('rtl');
  await start('rtl');
  expect(reload).toHaveBeenCalledTimes(1);
  phone.isRTL = true;
  await start('rtl');
  await start('ltr');
  expect(reload).toHaveBeenCalledTimes(2);
});
