import { router, useLocalSearchParams } from 'expo-router';

import { useFlag } from '@/member';
import { track } from '@/reporting';

import { ExpiredStatus } from './ExpiredStatus';
import { FakeDoorFlow } from './FakeDoorFlow';
import { getFlowConfig } from './flowScreens';

interface Props {
  isGraduate: boolean;
  isReverifying: boolean;
  onReverify: () => void;
}

/** Finds out whether members would pay for the graduate membership, which stays free. */
export function GraduateFakeDoorModal({ isGraduate, isReverifying, onReverify }: Props) {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const variant = useFlag('nexalume-fake-door-v2', 'off', { track: true });
  const screen = getFlowConfig(variant).find((candidate) => candidate.id === id);
  if (screen) return <FakeDoorFlow screen={screen} />;

  const press = {
    eventCategory: 'nexalume',
    contentType: 'button',
    shoppable: 'non-shoppable',
    placement: isGraduate ? 'nexalume-screen-grad-expiring' : 'reverify-screen-account-expired',
  };

  function subscribe() {
    router.setParams({ id: 'subscribe' });
    void track('content interaction', {
      ...press,
      contentName: 'subscribe to save',
      linkDestination: '',
      flagVariant: variant,
    });
  }

  function reverify() {
    onReverify();
    void track('content interaction', {
      ...press,
      contentName: isGraduate ? 'reverify as student' : 'reverify',
      linkDestination: '/verify',
    });
  }

  return (
    <ExpiredStatus
      isGraduate={isGraduate}
      isReverifying={isReverifying}
      onSubscribe={subscribe}
      onReverify={reverify}
    />
  );
}
