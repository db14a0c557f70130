/**
 * What the build sets, by environment variables that the bundler writes into the code. They have to be read by
 * their full names. A missing address means the local services; a missing key leaves its service off.
 */
export const build = {
  /** What the local services' names end in; a phone can't find them under "localhost". */
  servicesHost: process.env.EXPO_PUBLIC_SERVICES_HOST,
  servicesPort: process.env.EXPO_PUBLIC_SERVICES_PORT,

  accountAddress: process.env.EXPO_PUBLIC_ACCOUNT_ADDRESS,
  contentAddress: process.env.EXPO_PUBLIC_CONTENT_ADDRESS,
  marketAddress: process.env.EXPO_PUBLIC_MARKET_ADDRESS,
  feedsAddress: process.env.EXPO_PUBLIC_FEEDS_ADDRESS,
  webAddress: process.env.EXPO_PUBLIC_WEB_ADDRESS,
  cmsAddress: process.env.EXPO_PUBLIC_CMS_ADDRESS,
  perksAddress: process.env.EXPO_PUBLIC_PERKS_ADDRESS,
  savedAddress: process.env.EXPO_PUBLIC_SAVED_ADDRESS,
  recommendationsAddress: process.env.EXPO_PUBLIC_RECOMMENDATIONS_ADDRESS,
  searchAddress: process.env.EXPO_PUBLIC_SEARCH_ADDRESS,
  imagesAddress: process.env.EXPO_PUBLIC_IMAGES_ADDRESS,
  legalAddress: process.env.EXPO_PUBLIC_LEGAL_ADDRESS,
  gamesAddress: process.env.EXPO_PUBLIC_GAMES_ADDRESS,
  storeAddress: process.env.EXPO_PUBLIC_STORE_ADDRESS,
  walletAddress: process.env.EXPO_PUBLIC_WALLET_ADDRESS,
  partnerStoreAddress: process.env.EXPO_PUBLIC_PARTNER_STORE_ADDRESS,
  partnerOffersAddress: process.env.EXPO_PUBLIC_PARTNER_OFFERS_ADDRESS,
  firewallAddress: process.env.EXPO_PUBLIC_FIREWALL_ADDRESS,

  loginAddress: process.env.EXPO_PUBLIC_LOGIN_ADDRESS,
  loginStagingAddress: process.env.EXPO_PUBLIC_LOGIN_STAGING_ADDRESS,
  lookupAddress: process.env.EXPO_PUBLIC_LOOKUP_ADDRESS,
  lookupStagingAddress: process.env.EXPO_PUBLIC_LOOKUP_STAGING_ADDRESS,
  identityClientId: process.env.EXPO_PUBLIC_IDENTITY_CLIENT_ID,
  identityStagingClientId: process.env.EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID,
  /** Comma-separated identifiers that earlier releases signed in with; their credentials can't be renewed. */
  identityFormerClientIds: process.env.EXPO_PUBLIC_IDENTITY_FORMER_CLIENT_IDS,
  tokenAudience: process.env.EXPO_PUBLIC_TOKEN_AUDIENCE,

  webDomain: process.env.EXPO_PUBLIC_WEB_DOMAIN,
  backEndDomain: process.env.EXPO_PUBLIC_BACK_END_DOMAIN,
  stagingDomain: process.env.EXPO_PUBLIC_STAGING_DOMAIN,
  secondDomain: process.env.EXPO_PUBLIC_SECOND_DOMAIN,
  adServerDomain: process.env.EXPO_PUBLIC_AD_SERVER_DOMAIN,
  staffDomain: process.env.EXPO_PUBLIC_STAFF_DOMAIN,
  helpEmail: process.env.EXPO_PUBLIC_HELP_EMAIL,

  crashReportingDsn: process.env.EXPO_PUBLIC_CRASH_REPORTING_DSN,
  analyticsKey: process.env.EXPO_PUBLIC_ANALYTICS_KEY,
  attributionKey: process.env.EXPO_PUBLIC_ATTRIBUTION_KEY,
  flagsKey: process.env.EXPO_PUBLIC_FLAGS_KEY,
  consentRuleSet: process.env.EXPO_PUBLIC_CONSENT_RULE_SET,
  marketingAddress: process.env.EXPO_PUBLIC_MARKETING_ADDRESS,
  marketingProject: process.env.EXPO_PUBLIC_MARKETING_PROJECT,
  marketingToken: process.env.EXPO_PUBLIC_MARKETING_TOKEN,
  sessionReplayKey: process.env.EXPO_PUBLIC_SESSION_REPLAY_KEY,

  logging: process.env.EXPO_PUBLIC_LOGGING,
};
