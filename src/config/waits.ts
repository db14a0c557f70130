// How long a member waits at most, in milliseconds, each kind from short to long.

/**
 * Then a request has failed. Its time begins when it's sent, after the waits for cookies and the access token. Lists and
 * documents have then failed with it; other queries send it three times more.
 */
export const REQUEST_LIMIT_MS = {
  cookiesAfterSilence: 100,
  /** The first call may have to load the phone's web view. */
  cookies: 3000,
  identityProvider: 3000,
  /** So short that a service that hangs is asked again while the member waits. */
  graduateEligibility: 8000,
  /** A web page can do without the sign-in, but the member waits for the page. */
  webSignIn: 8000,
  /** As the provider's package waits on a phone. */
  tokenRenewal: 10_000,
  /** All tries at the identity provider together. */
  accessToken: 10_000,
  /** Long enough for a slow line. Pages show something else in place of what a service holds back. */
  content: 10_000,
  /** A shop that is slower than this counts as out of reach. */
  shopLink: 10_000,
  graduateJoin: 15_000,
  /** In a dead spot an answer may stop in the middle of a word, without a sign that it won't go on. */
  chatAnswer: 30_000,
  /** For whoever has just signed in: giving up now would send them back to the start. */
  signIn: 30_000,
  /** In a dead spot a service may take a request and never answer: then it's time to try again. */
  anyOther: 30_000,
  /** A camera's picture on a weak line. */
  photoUpload: 120_000,
};

/** Then the app goes on with what it has. */
export const GO_ON_WITHOUT_MS = {
  /** A link that comes with the start needs this long to be noticed, and goes before any campaign. */
  launchLink: 1000,
  linkReport: 1000,
  /** A code that is there shows without the texts around it. */
  textsAroundCode: 1000,
  /** A page with the browser's own letters is better than none. */
  fonts: 3000,
  firstCredentials: 3000,
  /** The tab shows a plainer layout, or the part that has arrived. */
  wholeTab: 3000,
  /** Reports can do without the brand. */
  walletPartner: 3000,
  /** Then each card asks for its own record. */
  mapOfRecords: 5000,
  /** What a link from outside stands for; then it leads home. */
  meaningOfLink: 8000,
  /** Shorter than the wait for `content`: a journey whose request has failed never comes again. */
  journey: 9000,
  adverts: 10_000,
  /** What the phone knows of the member has to do. */
  freshAccount: 10_000,
};

/** Then the screen says that something is wrong, and mostly offers another try. Content that comes later still shows. */
export const PATIENCE_MS = {
  redirect: 2000,
  tab: 6000,
  page: 10_000,
  /** Nobody at a till waits longer in silence. */
  idCard: 10_000,
  /** Without reception, trying again lasts until there is some: from then on, the member may press once more. */
  anotherTry: 10_000,
  partnerPage: 15_000,
  benefitAccess: 15_000,
  /** The question that the member waits in can't be closed. */
  graduateJoin: 15_000,
  pdf: 20_000,
  webPage: 20_000,
};
