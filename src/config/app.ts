import Constants from 'expo-constants';

const extra: Partial<Record<string, string>> = Constants.expoConfig?.extra ?? {};

export const applicationId = extra.applicationId ?? 'org.quorvex.app';

/** Host of the identity provider, if the build names one. */
export const auth0Domain = extra.identityDomain;

/** The version that members see in the store, such as "4.2.0". */
export const versionName = Constants.expoConfig?.version ?? '0.0.0';

export const buildNumber = extra.buildNumber ?? '0';

/** Version and build number in one, as every service and report gets it. */
export const readableVersion = `${versionName}.${buildNumber}`;

export const appOwner = Constants.expoConfig?.owner;
export const appSlug = Constants.expoConfig?.slug;

/** How the app names itself to services and web pages. */
export const userAgent = `[Quorvex Android ${readableVersion}]`;
