import { Text } from '@/design-system';
import { useCampaignStore } from '@/navigation';

import { DebugGroup, DebugTitle, SecondaryButton } from '../pieces';
import { DebugCampaignOverride } from './DebugCampaignOverride';

export const CampaignsSection = () => (
  <>
    <DebugTitle>Campaigns</DebugTitle>
    <DebugGroup heading="Campaign redirects">
      <Text variant="body">Manually configuration for testing campaign redirects</Text>
    </DebugGroup>
    <DebugGroup heading="Campaign redirect override">
      <Text variant="body">
        Manually set a campaign redirect for your app locally, this will take precedent over any payload configuration.
      </Text>
      <DebugCampaignOverride />
    </DebugGroup>
    <DebugGroup heading="Reset has seen campaign on launch">
      <Text variant="body">Use if you don&apos;t want to restart the app to see a redirect</Text>
      <SecondaryButton text="Reset" onPress={() => useCampaignStore.getState().setHasSeenCampaignOnLaunch(false)} />
    </DebugGroup>
  </>
);
