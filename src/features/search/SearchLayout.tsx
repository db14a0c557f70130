import { AreaStack, OnceOpened } from '@/navigation';

export const SearchLayout = () => (
  <OnceOpened>
    <AreaStack />
  </OnceOpened>
);
