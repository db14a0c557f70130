import type { ReactElement } from 'react';

import { AccountSection } from './sections/account/AccountSection';
import { ApplePaySection } from './sections/ApplePaySection';
import { AppStatsSection } from './sections/AppStatsSection';
import { AppUpdatesSection } from './sections/AppUpdatesSection';
import { CampaignsSection } from './sections/CampaignsSection';
import { CookiesSection } from './sections/CookiesSection';
import { DangerSection } from './sections/DangerSection';
import { DebuggingToolsSection } from './sections/DebuggingToolsSection';
import { EnvironmentSection } from './sections/EnvironmentSection';
import { FeatureFlagsSection } from './sections/FeatureFlagsSection';
import { GiveawaysSection } from './sections/GiveawaysSection';
import { NotificationsSection } from './sections/NotificationsSection';
import { PendingLinkStoreSection } from './sections/PendingLinkStoreSection';
import { UsefulLinksSection } from './sections/UsefulLinksSection';

interface DebugSection {
  label: string;
  component: ReactElement;
}

export const DEBUG_SECTIONS: DebugSection[] = [
  { label: 'Debugging tools', component: <DebuggingToolsSection /> },
  { label: 'Useful links', component: <UsefulLinksSection /> },
  { label: 'Account', component: <AccountSection /> },
  { label: 'Notifications', component: <NotificationsSection /> },
  { label: 'Apple Pay', component: <ApplePaySection /> },
  { label: 'Environment', component: <EnvironmentSection /> },
  { label: 'Feature flags', component: <FeatureFlagsSection /> },
  { label: 'App stats', component: <AppStatsSection /> },
  { label: 'Expo updates', component: <AppUpdatesSection /> },
  { label: 'Campaigns', component: <CampaignsSection /> },
  { label: 'Cookies', component: <CookiesSection /> },
  { label: 'Giveaways', component: <GiveawaysSection /> },
  { label: 'Pending link store', component: <PendingLinkStoreSection /> },
  { label: 'Danger zone', component: <DangerSection /> },
];
