import { type Href, router } from 'expo-router';

import { partnerHref } from '@/links';

import { LinkButtons, hiddenPerk } from '../LinkButtons';
import { DebugTitle, SecondaryButton } from '../pieces';

const LINKS: Record<string, Href> = {
  'Chat Screen': '/chat',
  'Test Playable Game': {
    pathname: '/games',
    params: { campaignName: 'app-debug-screen-test-campaign', title: 'Playable Test Game' },
  },
  'Test Black Friday campaign page': '/campaigns/native-app-test',
  'Pre-Black Friday campaign page': '/campaigns/black-friday-landed',
  'Expired perk': partnerHref('7c0f3908-6142-49ea-9000-cda6cc5234e8', '73621aec-cc39-4f50-9af1-73379c51b70f'),
  'Voxi hidden perk': hiddenPerk('voxirosjuly'),
  'Apple Hidden perk': hiddenPerk('applenewsletter'),
  'New Verify stub=app-exit flow': { pathname: '/verify', params: { action: 'app-exit' } },
  'Bloomreach Content Blocks': '/debug/bloomreach-content-blocks',
};

export const UsefulLinksSection = () => (
  <>
    <DebugTitle>Useful links</DebugTitle>
    <LinkButtons links={LINKS} />
    <SecondaryButton
      text="Launch Onboarding Journey"
      onPress={() => router.dismissTo('/(onboarding)/onboarding-journey')}
    />
  </>
);
