import { html, page } from '../server/html';
import type { State } from '../server/state';

function describe(shortName: string, { account, isNew }: State['members'][string]) {
  const facts = [shortName, account.state, account.userType, account.isGraduate && 'graduate', account.regionCode];
  return [...facts, isNew && 'signs up now'].filter(Boolean).join(' · ');
}

/** Posts to its own address, which holds the app's request. */
export const signInPage = (members: State['members']) =>
  page(
    'Sign in',
    html`<h1>Sign in</h1>
      <p>Who are you today?</p>
      <form method="post">
        ${Object.entries(members).map(
          ([shortName, member]) =>
            html`<button name="member" value="${shortName}" data-testid="sign-in-${shortName}">
              ${String(member.account.name)}<small>${describe(shortName, member)}</small>
            </button> `,
        )}
        <button name="cancel" value="yes" data-testid="sign-in-cancel">Cancel</button>
      </form>`,
  );
