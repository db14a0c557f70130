import { renderHook } from '@testing-library/react-native';

import { steer } from '@/platform/stand-in';
import { useNotificationOptInPrompt } from '@/reporting';
import { signIn } from '@/testing/services';

import { followMember } from './followMember';
import { useMemberScopedModalStore } from './stores/modalStore';

async function start(name: string) {
  signIn(name);
  await useMemberScopedModalStore.persist.rehydrate();
}

it('nobody is asked about pushes twice a day, whatever starts or whoever comes in between', async () => {
  followMember();
  steer({ device: { push: 'denied' } });
  const { shouldShowNotificationOptInPrompt: isDue } = renderHook(useNotificationOptInPrompt).result.current;
  await start('ada');
  expect(await isDue()).toBe(true);
  useMemberScopedModalStore.getState().openModal('notification-opt-in');
  useMemberScopedModalStore.getState().openModal('verify');
  useMemberScopedModalStore.getState().closeModal();
  await start('ben');
  expect(await isDue()).toBe(true);
  await start('ada');
  expect(await isDue()).toBe(false);
});
