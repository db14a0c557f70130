import { AreaStack, OnceOpened } from '@/navigation';

export const SavedLayout = () => (
  <OnceOpened>
    <AreaStack background="secondary" />
  </OnceOpened>
);
