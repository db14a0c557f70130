import type { Identity } from '../identity/createIdentity';
import { isOwnAddress } from '../identity/isOwnAddress';
import { memberOf } from '../identity/tokens';
import { type Html, html } from '../server/html';
import type { Answer, Call } from '../server/route';
import { FIRST_PARTNER, messages } from './messages';
import { sitePage } from './sitePage';

/** How the pages in the system browser may end: a status and the place that the app shall open. */
const OUTCOMES: [status: string, redirectUri: string][] = [
  ['success', ''],
  ['success', '{www}/account/wayf'],
  ['success', '{www}/account/landing'],
  ['success', '{www}/account/landing?action=changeRegion'],
  ['success', '{www}/account/cant-find-institution/request-email'],
  ['success', '{www}/app-logout'],
  ['success', `{www}${FIRST_PARTNER}`],
  ['failure', ''],
  ['in-progress', ''],
  ['complete', ''],
  ['', ''],
];

const SCHOOLS = ['Test University', 'Northgate College', 'Harbour School of Art', 'Academy of Small Hours'];

const greeting = (button: Html) =>
  html`<p>Tell us where you study, teach or have just graduated. We ask there, and your offers open.</p>
    <label>
      Find your school
      <input name="school" list="schools" placeholder="Test University" autocomplete="off" />
    </label>
    <datalist id="schools">${SCHOOLS.map((school) => html`<option>${school}</option>`)}</datalist>
    ${button}`;

/** The pages inside the app and those in the system browser, on which members prove their status. */
export function createVerification(identity: Identity) {
  /** Gives the member's name, or nothing when nobody is known. */
  function verify({ cookies, state, body }: Call) {
    const claims = identity.readAccessToken(cookies.auth ?? '');
    const member = claims ? memberOf(claims) : identity.lastMember();
    const account = member && state.members[member]?.account;
    if (!account) return undefined;
    const { school } = (body ?? {}) as { school?: string };
    Object.assign(account, { state: 'Verified', expires: '@now+365d', isGraduate: false });
    if (school) Object.assign(account, { institution: school });
    return String(account.name);
  }

  return {
    showInApp: (call: Call): Answer =>
      sitePage(call, {
        title: 'Prove it once',
        greeting: greeting(html`<button type="button" class="main" onclick="verify()">I’m verified</button>`),
        buttons: {
          ...messages,
          Portal: `openPortal(${JSON.stringify(call.fill('{www}/account/portal'))}, 'portal')`,
          'Close the window': 'window.close()',
        },
        links: { 'Another page of the site': '/support', 'A partner in the app': FIRST_PARTNER },
      }),

    verifyInApp(call: Call): Answer {
      const name = verify(call);
      return name
        ? { type: 'text/plain', body: `${name} is verified.` }
        : { status: 409, type: 'text/plain', body: 'Nobody is signed in.' };
    },

    showInBrowser: (call: Call): Answer =>
      sitePage(call, {
        title: 'Prove it once',
        greeting: html`<form method="post">
          ${greeting(html`<button name="outcome" value="0" class="main">I’m verified</button>`)}
        </form>`,
        more: html`<form method="post">
          ${OUTCOMES.map(
            ([status, redirectUri], index) =>
              html`<button name="outcome" value="${index}">
                ${status || 'no status'}<small>${call.fill(redirectUri)}</small>
              </button>`,
          )}
        </form>`,
      }),

    endInBrowser(call: Call): Answer {
      const outcome = OUTCOMES[Number((call.body as { outcome?: string } | null)?.outcome)];
      const address = call.query.get('redirect_uri') ?? '';
      if (!outcome || !isOwnAddress(address)) {
        return { status: 400, type: 'text/plain', body: 'There is no way back to the app from here.' };
      }
      const [status, redirectUri] = outcome;
      if (status === 'success' && !verify(call)) {
        return { status: 409, type: 'text/plain', body: 'Nobody is signed in.' };
      }
      const back = new URL(address);
      if (status) back.searchParams.set('status', status);
      if (redirectUri) back.searchParams.set('redirectUri', call.fill(redirectUri));
      return { status: 303, headers: { Location: back.href } };
    },
  };
}
