import { readableVersion } from '@/config';
import type { Properties, ScreenEvent, Step, UserInfo } from '@/platform/analytics';
import { appState } from '@/platform/app-state';

import { type AnalyticsResolvers, noResolvers, resolveContent } from './contentProperties';
import { getScreenCategory, getScreenName } from './screenNames';

/** What analytics knows of the member; part of every event. */
export interface MemberTraits {
  userState: string;
  memberType: string;
  region: string;
  verificationType?: string;
  createdOn?: string;
  expiresOn?: string;
}

/** For events before the first account. */
const NO_TRAITS: MemberTraits = { userState: 'Anon', memberType: 'student', region: '' };

/** Those that an event brings are of whoever caused it, who may have gone by now. */
function traitsOf(given: Properties, { traits }: UserInfo) {
  const known = [given, traits].find((one) => one && 'userState' in one);
  return (known as MemberTraits | undefined) ?? NO_TRAITS;
}

function commonProperties(traits: MemberTraits, screenName: string): Properties {
  const { memberType, region, verificationType, userState, createdOn, expiresOn } = traits;
  return {
    platform: 'android',
    appState: appState.current(),
    version: readableVersion,
    source: 'app',
    memberType,
    region,
    verificationType,
    userState,
    createdOn,
    expiresOn,
    screenName,
  };
}

/** The readable properties take the place of these. */
function pruneContentProperties(properties: Properties): Properties {
  const { postId, benefitId, selfHostedScreenCollection, selfHostedScreenSlug, ...rest } = properties;
  return rest;
}

const ownScreenName = ({ screenName }: Properties) => (screenName == null ? undefined : String(screenName));

/** Adds to each event what the reports need: app, member, screen, and the content behind its identifiers. */
export class EventPipeline {
  /** The screen on which events happen now. */
  private screenContext = { name: '' };
  private resolvers = noResolvers;

  setResolvers(resolvers: AnalyticsResolvers) {
    this.resolvers = resolvers;
  }

  readonly execute: Step = async (event, user) => {
    if (event.type === 'identify') return event;
    const given = event.properties ?? {};
    const screenName = ownScreenName(given) ?? this.screenContext.name;
    if (event.type === 'track') return { ...event, properties: defined(await this.enrich(given, user, screenName)) };

    // Events that happen while the lookups run already belong to the new screen.
    const context = { name: getScreenName(event.name, given) ?? event.name };
    this.screenContext = context;
    const screen = asScreen(event, await this.enrich(given, user, screenName));
    // Only this record is renamed: a slow lookup must not bring back a screen that the member has left.
    context.name = screen.name;
    return screen;
  };

  private async enrich(given: Properties, user: UserInfo, screenName: string): Promise<Properties> {
    const common = commonProperties(traitsOf(given, user), screenName);
    return { ...pruneContentProperties(given), ...common, ...(await resolveContent(given, this.resolvers)) };
  }
}

const defined = (properties: Properties): Properties =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== undefined));

/** Names a screen event after its screen, where it had the route. */
function asScreen(event: ScreenEvent, { screenName: previousScreen, ...properties }: Properties): ScreenEvent {
  const path = event.name;
  return {
    ...event,
    name: getScreenName(path, properties) ?? path,
    properties: defined({
      screenPathname: path,
      ...properties,
      screenCategory: getScreenCategory(path),
      previousScreen,
    }),
  };
}
