import { build } from './build';
import { localDomain, localOutsider, localService } from './localServices';

/** Base addresses without a trailing slash; every path that callers append begins with one. */
export const ACCOUNT_API_BASE_URL = build.accountAddress ?? localService('account');
export const CONTENT_API_BASE_URL = build.contentAddress ?? localService('content');
export const MARKETPLACE_CONTENT_API_BASE_URL = build.marketAddress ?? localService('market');
export const FEEDS_API_BASE_URL = build.feedsAddress ?? localService('feeds');
export const WEB_BASE_URL = build.webAddress ?? localService('www');
export const PAYLOAD_API_BASE_URL = build.cmsAddress ?? localService('cms');
export const PERKS_API_BASE_URL = build.perksAddress ?? localService('perks');
export const MEMBER_SAVED_API_BASE_URL = build.savedAddress ?? localService('saved');
export const BLOOMREACH_API_BASE_URL = build.recommendationsAddress ?? localService('recs');
export const SEARCH_API_BASE_URL = build.searchAddress ?? localService('search');

export const IMAGES_BASE_URL = build.imagesAddress ?? localService('images');
export const LEGAL_BASE_URL = build.legalAddress ?? localService('legal');
export const GAMES_BASE_URL = build.gamesAddress ?? localOutsider('games');
export const APP_STORE_BASE_URL = build.storeAddress ?? localOutsider('store');
/** Where cards are added to the wallet of a phone. */
export const WALLET_BASE_URL = build.walletAddress ?? localOutsider('wallet');
/** The music service whose student membership we verify for: its own page, and its offers for students. */
export const PARTNER_STORE_URL = build.partnerStoreAddress ?? localOutsider('music');
export const PARTNER_OFFERS_URL = build.partnerOffersAddress ?? `${localOutsider('music')}/students`;

/** Where the firewall's challenge script lives; its absence leaves the firewall token off. */
export const FIREWALL_BASE_URL = build.firewallAddress ?? (build.webAddress ? undefined : localService('waf'));

/** Domains whose hosts are ours: they may get the member's token and the firewall's cookie. */
export const WEB_DOMAIN = build.webDomain ?? localDomain;
export const STAGING_DOMAIN = build.stagingDomain ?? localDomain;
export const BACK_END_DOMAIN = build.backEndDomain ?? localDomain;

/** Further domains whose cookies the app keeps. */
export const SECOND_DOMAIN = build.secondDomain ?? 'promo.localhost';
export const AD_SERVER_DOMAIN = build.adServerDomain ?? 'ads.localhost';

export const STAFF_EMAIL_DOMAIN = build.staffDomain ?? 'quorvex.example';
export const HELP_EMAIL_ADDRESS = build.helpEmail ?? `help@${STAFF_EMAIL_DOMAIN}`;
